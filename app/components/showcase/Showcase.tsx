import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { darkColors, lightColors } from 'app/theme/palettes';
import { radius, shadow, space, typography } from 'app/theme/scale';
import { mockTheme, ThemeContext, useTheme } from 'app/theme/theme';
import { ActionFrame } from '../UI/buttons/ActionFrame';
import { BiometryIconButton } from '../UI/buttons/BiometryIconButton';
import { buttonTypeNames } from '../UI/buttons/buttonTypes';
import { ThemedButton } from '../UI/buttons/ThemedButton';
import { Checkbox } from '../UI/inputs/Checkbox';
import { Radio } from '../UI/inputs/Radio';
import { TextField } from '../UI/inputs/TextField';
import { Toggle } from '../UI/inputs/Toggle';
import { AccountIdenticon } from '../UI/pictures/AccountIdenticon';
import { Icon } from '../UI/pictures/Icon';
import { lineIcons } from '../UI/pictures/lineIcons';
import { Picture } from '../UI/pictures/Picture';
import { QrCode } from '../UI/pictures/QrCode';
import { showActionSheet } from '../UI/sheets/ActionSheet';
import { BottomSheet } from '../UI/sheets/BottomSheet';
import { InfoSheet } from '../UI/sheets/InfoSheet';
import { SearchSheet } from '../UI/sheets/SearchSheet';
import { showToast } from '../UI/sheets/Toast';
import { AlertBanner, AlertType } from '../UI/status/AlertBanner';
import { ErrorMessage } from '../UI/status/ErrorMessage';
import { Spinner } from '../UI/status/Spinner';
import { WarningNotice } from '../UI/status/WarningNotice';
import { ThemedText } from '../UI/text/ThemedText';
import { ThemedTitle } from '../UI/text/ThemedTitle';
import { Headers } from './Headers';
import { Pictures } from './Pictures';

const address = '0xd8dA6BF26964aF9D7eEd9e03E53415D37aA96045';
const languages = ['English', '日本語', '한국어', '简体中文', '繁體中文'].map(label => ({
  key: label,
  label,
  picture: <Picture width={40} radius={20} fallback={label} />,
}));

function Group({ title, children }: { title: string; children: ReactNode }) {
  const { colors } = useTheme();
  return (
    <View style={styles.group}>
      <Text style={[typography.smallBold, { color: colors.text.muted }]}>{title}</Text>
      <View style={[styles.card, shadow.card, { backgroundColor: colors.background.alternative }]}>
        {children}
      </View>
    </View>
  );
}

function Controls() {
  const { colors } = useTheme();
  const [checked, setChecked] = useState(true);
  const [network, setNetwork] = useState(0);
  const [password, setPassword] = useState('correct horse');
  const [sheet, setSheet] = useState<'bottom' | 'search' | 'info'>();
  const close = () => setSheet(undefined);

  return (
    <View style={[styles.page, { backgroundColor: colors.background.default }]}>
      <Group title="Type">
        {Object.entries(typography).map(([name, style]) => (
          <Text key={name} style={[style, { color: colors.text.default }]}>
            {name === 'figure' ? '1,284.50 LMR' : `${name} 口座の残高 잔액 余额`}
          </Text>
        ))}
        <ThemedTitle hero>ThemedTitle hero</ThemedTitle>
        <ThemedText>ThemedText</ThemedText>
        <ThemedText grey>grey</ThemedText>
        <ThemedText muted>muted</ThemedText>
        <ThemedText red>red</ThemedText>
        <ThemedText green>green</ThemedText>
        <ThemedText link>link</ThemedText>
        <ThemedText disclaimer>disclaimer</ThemedText>
      </Group>
      <Group title="Buttons">
        {buttonTypeNames.map(type => (
          <View
            key={type}
            style={[styles.pair, /transparent$|inverse|onOverlay/.test(type) && styles.onDark]}
          >
            <ThemedButton type={type} containerStyle={styles.fill} onPress={() => showToast(type)}>
              {type}
            </ThemedButton>
            <ThemedButton type={type} containerStyle={styles.fill} disabled>
              disabled
            </ThemedButton>
          </View>
        ))}
      </Group>
      <Group title="Entry">
        <TextField label="Name" placeholder="Account 1" hint="Only you can see this name" />
        <TextField label="Password" secure value={password} onChangeText={setPassword} />
        <TextField label="Amount" value="1e3" error="Invalid amount" />
        <TextField label="Memo" multiline placeholder="Write something" />
        <TextField label="Disabled" disabled value="0x1234" />
        <Checkbox
          value={checked}
          onChange={setChecked}
          label="I understand that Lumacor cannot recover this password for me"
        />
        <Checkbox value={false} onChange={setChecked} disabled label="Disabled" />
        {['BSC Main Network', 'Ethereum Main Network'].map((name, index) => (
          <Radio key={name} label={name} selected={network === index} onPress={() => setNetwork(index)} />
        ))}
        <View style={styles.row}>
          <Toggle label="Detect tokens" value={checked} onChange={setChecked} />
          {['Fingerprint', 'Face', 'Iris'].map(type => (
            <BiometryIconButton key={type} type={type} />
          ))}
        </View>
      </Group>
      <Group title="Headers">
        <Headers />
      </Group>
      <Group title="Sheets and notices">
        <AlertBanner type={AlertType.Info}>The network has changed</AlertBanner>
        <WarningNotice warningMessage="The fee is lower than the network asks" />
        <ErrorMessage errorMessage="Insufficient funds" />
        <ThemedButton type="normal" onPress={() => setSheet('bottom')}>
          BottomSheet
        </ThemedButton>
        <ThemedButton type="normal" onPress={() => setSheet('search')}>
          SearchSheet
        </ThemedButton>
        <ThemedButton type="normal" onPress={() => setSheet('info')}>
          InfoSheet
        </ThemedButton>
        <ThemedButton
          type="normal"
          onPress={async () => {
            const options = ['View on explorer', 'Remove token', 'Cancel'];
            const index = await showActionSheet({
              title: 'LMR',
              options,
              cancelIndex: 2,
              destructiveIndex: 1,
            });
            showToast(options[index]);
          }}
        >
          ActionSheet
        </ThemedButton>
        <ThemedButton
          type="normal"
          onPress={() => showToast('Address copied to the clipboard', { type: 'success' })}
        >
          Toast
        </ThemedButton>
      </Group>
      <Group title="Pictures">
        <View style={styles.row}>
          <AccountIdenticon address={address} />
          <AccountIdenticon address={address.replace('d', '1')} />
          <Picture width={46} radius={23} fallback="Lumacor" />
          <Picture width={46} radius={radius.m} fallback="空" />
          <Spinner />
          <Spinner size="large" />
        </View>
        <View style={styles.center}>
          <QrCode value={`ethereum:${address}`} size={200} />
        </View>
        <View style={styles.row}>
          {(Object.keys(lineIcons) as (keyof typeof lineIcons)[]).map(name => (
            <Icon key={name} name={name} />
          ))}
        </View>
      </Group>
      <Group title="Drawings">
        <Pictures />
      </Group>
      <Group title="ActionFrame">
        <View style={styles.frame}>
          <ActionFrame confirmButtonMode="confirm">
            <ThemedText>Shall this be done?</ThemedText>
          </ActionFrame>
          <ActionFrame confirmButtonMode="sign" confirmed />
        </View>
      </Group>

      <BottomSheet isVisible={sheet === 'bottom'} onClose={close} title="Receive">
        <View style={styles.sheet}>
          <QrCode value={address} />
          <ThemedText centered>{address}</ThemedText>
          <ThemedButton
            type="confirm"
            containerStyle={styles.wide}
            onPress={() => showToast('Copied', { type: 'success' })}
          >
            Copy
          </ThemedButton>
        </View>
      </BottomSheet>
      <SearchSheet
        isVisible={sheet === 'search'}
        onClose={close}
        title="Language"
        placeholder="Search"
        emptyText="Nothing found"
        items={languages}
        selectedKey="日本語"
        onSelect={({ label }) => {
          close();
          showToast(label);
        }}
      />
      <InfoSheet
        isVisible={sheet === 'info'}
        toggleModal={close}
        title="Gas fee"
        body={
          <ThemedText infoModal>
            What the network asks for carrying out a transaction. Lumacor gets none of it.
          </ThemedText>
        }
      />
    </View>
  );
}

/** All controls, in both themes, one below the other. */
export const Showcase = () => (
  <ScrollView>
    <ThemeContext.Provider value={{ ...mockTheme, colors: lightColors, themeAppearance: 'light' }}>
      <Controls />
    </ThemeContext.Provider>
    <ThemeContext.Provider value={{ ...mockTheme, colors: darkColors, themeAppearance: 'dark' }}>
      <Controls />
    </ThemeContext.Provider>
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { padding: space.l, gap: space.xl },
  group: { gap: space.s },
  card: { borderRadius: radius.l, padding: space.l, gap: space.m },
  pair: { flexDirection: 'row', gap: space.s },
  onDark: {
    backgroundColor: '#0489A8',
    borderRadius: radius.m,
    padding: space.s,
    marginHorizontal: -space.s,
  },
  fill: { flex: 1 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.m },
  center: { alignItems: 'center' },
  frame: { height: 260 },
  sheet: { alignItems: 'center', gap: space.l, paddingHorizontal: space.xl },
  wide: { alignSelf: 'stretch' },
});
