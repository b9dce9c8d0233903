/*
 * Asks the user to change networks, in one of two forms. For the type 'new' it says that the named
 * network is available; otherwise it shows who asks, a warning, and the network as a badge. The
 * chain id appears in both forms. Confirming hands `acceptApproval` a callback that dispatches
 * `networkSwitched`, so the store's update is tied to the approval, while cancelling dispatches
 * nothing here.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ThemedText } from 'app/components/UI/text/ThemedText';
import { strings } from 'app/i18n/strings';
import { networkSwitched } from 'app/store/slices/networkOnboarded';
import { radius, space } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { acceptApproval } from '../acceptApproval';
import { ApprovalFrame } from '../parts/ApprovalFrame';
import { Fact } from '../parts/Fact';
import { FactBox } from '../parts/FactBox';
import { Question } from '../parts/Question';
import { RequestOriginHeader } from '../parts/RequestOriginHeader';
import type { ApprovalSheetProps } from '../queue/ApprovalRequest';

/** Asks whether to switch to a known network, or to the one that has just been added. */
export function SwitchNetworkApprovalView(props: ApprovalSheetProps<'SWITCH_ETHEREUM_CHAIN'>) {
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const { page, origin, data } = props.request;
  // The default keeps `networkUrl` in the dispatched action a string where the request brings no
  // `rpcUrl`.
  const { type, chainId, chainName, chainColor, rpcUrl = '' } = data;

  // With a `chainColor`, the dot's fill and outline both take it; without one, the fill is the
  // muted border color and the outline the default one. The form for a new network has no badge,
  // so there the question itself carries the name, in quotes.
  return (
    <ApprovalFrame
      testID="switch-network-approval"
      cancelText={strings('switch_custom_network.cancel')}
      confirmText={strings('switch_custom_network.switch')}
      cancelTestID="connect-cancel-button"
      confirmTestID="connect-approve-button"
      onCancelPress={props.reject}
      onConfirmPress={() =>
        acceptApproval(props, () => dispatch(networkSwitched({ networkUrl: rpcUrl, networkStatus: true })))
      }
    >
      {type === 'new' ? (
        <Question title={strings('switch_custom_network.title_new_network')}>
          <ThemedText bold>{`"${chainName}"`}</ThemedText>
          {` ${strings('switch_custom_network.available')}`}
        </Question>
      ) : (
        <>
          <RequestOriginHeader currentPageInformation={{ ...page, origin }} />
          <Question title={strings('switch_custom_network.title_existing_network')}>
            {strings('switch_custom_network.switch_warning')}
          </Question>
          <View style={[styles.badge, { borderColor: colors.border.default }]}>
            <View
              style={[
                styles.dot,
                {
                  backgroundColor: chainColor ?? colors.border.muted,
                  borderColor: chainColor ?? colors.border.default,
                },
              ]}
            />
            <ThemedText bold style={styles.name}>
              {chainName}
            </ThemedText>
          </View>
        </>
      )}
      {/* A name is anybody's choice. */}
      <FactBox>
        <Fact label={strings('add_custom_network.chain_id')} value={chainId} />
      </FactBox>
    </ApprovalFrame>
  );
}

/**
 * `maxWidth` on the badge and `flexShrink` on the name work together: a long name wraps inside the
 * badge instead of pushing it past the sheet's edges. The dot does not shrink, and its radius of 6
 * is half its width of 12, which makes it a circle.
 */
const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    maxWidth: '100%',
    gap: space.s,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    borderWidth: 1,
    borderRadius: radius.xl,
  },
  dot: { width: 12, height: 12, borderRadius: 6, borderWidth: 1 },
  name: { flexShrink: 1 },
});
