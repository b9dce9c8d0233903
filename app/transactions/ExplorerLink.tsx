import { Pressable, StyleSheet, Text, type StyleProp, type ViewStyle } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';
import { Icon } from 'app/components/UI/pictures/Icon';
import { getBlockExplorerName } from 'app/engine/networks';
import { strings } from 'app/i18n/strings';
import { openWebPage } from 'app/navigation/navigation';
import { space, touchTarget, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { blockExplorerSelector } from './blockExplorerSelector';

const texts = { tx: 'transactions.view_on', address: 'transactions.view_full_history_on' };

interface ExplorerLinkProps {
  page: keyof typeof texts;
  /** The hash or the address. */
  of: string;
  onOpened?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Leads to a page of the current network's block explorer; nothing on a network without one. */
export function ExplorerLink({ page, of, onOpened, style }: ExplorerLinkProps) {
  const { colors } = useTheme();
  const explorer = useSelector(blockExplorerSelector, shallowEqual);
  if (!explorer) return null;
  const open = () => {
    openWebPage(`${explorer.url}/${page}/${of}`, explorer.host);
    onOpened?.();
  };
  return (
    <Pressable accessibilityRole="link" onPress={open} style={[styles.link, style]}>
      <Text style={[typography.smallBold, { color: colors.info.default }]}>
        {explorer.isCustom
          ? `${strings(texts[page])} ${getBlockExplorerName(explorer.url) ?? explorer.host}`
          : strings(`${texts[page]}_etherscan`)}
      </Text>
      <Icon name="open" size={16} color={colors.info.default} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: {
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
});
