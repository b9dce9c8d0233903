import { StackActions } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { track } from 'app/analytics/track';
import { useHeader } from 'app/components/hooks/useHeader';
import { getTransactionOptionsTitle } from 'app/components/UI/headers/flowNavbarOptions';
import { Spinner } from 'app/components/UI/status/Spinner';
import { AppLogger } from 'app/engine/AppLogger';
import { getTransactionReviewActionKey } from 'app/engine/classifyTransaction';
import { strings } from 'app/i18n/strings';
import { afterInteractions } from 'app/navigation/afterInteractions';
import type { ScreenProps } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { showClipboardAlert } from 'app/store/slices/alert';
import { useTheme, type ThemeColors } from 'app/theme/theme';
import { Amount } from '../amount/Amount';
import { Confirm } from '../confirm/Confirm';
import { usePayer } from '../usePayer';
import { followLink, type LinkStatus } from './followLink';

/** Pays a link on one screen: the confirmation, which "Edit" swaps for the amount. */
export function Send({ navigation, route }: ScreenProps<'Send'>) {
  const { colors } = useTheme();
  const dispatch = useDispatch();
  const draft = useSelector((state: RootState) => state.transaction);
  const { provider, asset, balance } = usePayer(draft);
  const [mode, setMode] = useState<'review' | 'edit'>('review');
  const txMeta = route.params?.txMeta;
  const source = txMeta?.source;
  // The status of the current link. A link that is no longer valid stays visible while the screen slides away.
  const [link, setLink] = useState<{ source?: string; isReady?: boolean; isOver?: boolean }>({ source });
  if (link.source !== source) setLink({ source });
  const isReady = !txMeta || !!link.isReady;

  const tracked = {
    view: 'Send',
    network: provider.type,
    activeCurrency: asset.symbol,
    assetType: draft.assetType,
  };
  const onStatus = useEffectEvent((status: LinkStatus) => {
    setLink(known => ({ ...known, ...(status === 'ready' ? { isReady: true } : { isOver: true }) }));
    if (status !== 'failed') return;
    dispatch(showClipboardAlert({ msg: strings('send.deeplink_failure') }, 2000));
    if (mode === 'review') track('TRANSACTIONS_CANCEL_TRANSACTION', tracked);
  });
  // The same link again changes nothing, so the effect follows its text.
  const follow = useEffectEvent(() => txMeta && followLink(txMeta, status => onStatus(status)));
  useEffect(() => follow(), [source]);

  // The flow is closed by its key, since another screen may be on top by then. Closing is deferred because a link that
  // switches the network arrives just after the switch.
  const [flowKey] = useState(
    () =>
      navigation
        .getParent()
        ?.getState()
        .routes.find(({ name }) => name === 'SendView')?.key,
  );
  useEffect(() => {
    if (!link.isOver) return undefined;
    return afterInteractions(() => {
      const parent = navigation.getParent();
      const state = parent?.getState();
      if (state?.routes.some(({ key }) => key === flowKey))
        parent?.dispatch({ ...StackActions.pop(), source: flowKey, target: state.key });
    });
  }, [link.isOver, navigation, flowKey]);

  const review = () => {
    setMode('review');
    track('TRANSACTIONS_CONFIRM_STARTED', tracked);
  };
  const trackEdit = useEffectEvent(() => {
    const { to, data } = draft.transaction;
    getTransactionReviewActionKey({ to: to ?? undefined, data: data ?? undefined }, provider.chainId)
      .then(actionKey => track('TRANSACTIONS_EDIT_TRANSACTION', { ...tracked, actionKey }))
      .catch(AppLogger.log);
  });
  useEffect(() => {
    if (mode === 'edit') trackEdit();
  }, [mode]);

  const [isSending, setSending] = useState(false);
  const disableModeChange = !isReady || isSending || (!asset.isETH && balance === undefined);
  const header = useCallback(
    (theme: ThemeColors) => {
      const params = { mode, disableModeChange, dispatch: setMode };
      return getTransactionOptionsTitle('send.confirm', navigation, { name: 'Send', params }, theme);
    },
    [navigation, mode, disableModeChange],
  );
  useHeader(navigation, header);

  if (!isReady)
    return (
      <View
        testID="send-link-loading"
        style={[styles.centre, { backgroundColor: colors.background.default }]}
      >
        <Spinner size="small" />
      </View>
    );
  return mode === 'edit' ? (
    <Amount navigation={navigation} onConfirm={review} />
  ) : (
    <Confirm navigation={navigation} onSending={setSending} />
  );
}

const styles = StyleSheet.create({ centre: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
