/*
 * Shows the approved WalletConnect sessions as cards and lets the user end one after a
 * confirmation. The list is not edited here: it is read from `WalletConnectManager` on mount, and
 * again whenever `sessionHub` emits `SESSIONS_CHANGED`. Ending a session goes through the manager,
 * which emits that event, and the new read then drops the card. A row gets just its session and a
 * callback, so the question, the call and the error handling stay in the screen.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useHeader } from 'app/components/hooks/useHeader';
import { IconButton } from 'app/components/UI/buttons/IconButton';
import { PressableRow } from 'app/components/UI/buttons/PressableRow';
import { titleHeader } from 'app/components/UI/headers/titleHeader';
import { MenuPage } from 'app/components/UI/menus/MenuPage';
import { SiteFavicon } from 'app/components/UI/pictures/SiteFavicon';
import { askToRemove } from 'app/components/UI/sheets/askToRemove';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { radius, space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { alert } from 'platform/alert';
import { listen } from '../approvals/queue/listen';
import { sessionHub, SESSIONS_CHANGED } from './sessionHub';
import type { StoredWcSession } from './storedSessions';
import { WalletConnectManager } from './WalletConnectManager';

const header = titleHeader('experimental_settings.wallet_connect_dapps');

/** The peers that are connected, and the way to end a session. */
export function WalletConnectSessionsView({ navigation }: ScreenProps<'WalletConnectSessionsView'>) {
  useHeader(navigation, header);
  const { colors } = useTheme();
  // Undefined until the first read resolves, unlike an empty array. The "no active sessions" text
  // needs the empty array, so it does not flash up while stored sessions are still being restored.
  const [sessions, setSessions] = useState<StoredWcSession[]>();
  useEffect(() => {
    const read = () => void WalletConnectManager.getSessions().then(setSessions);
    read();
    // `listen` returns the function that stops listening, and React runs it on unmount.
    return listen(sessionHub, SESSIONS_CHANGED, read);
  }, []);

  const end = async (peerId: string) => {
    const isWanted = await askToRemove(
      strings('walletconnect_sessions.end_session_title'),
      strings('walletconnect_sessions.end'),
      strings('walletconnect_sessions.cancel'),
    );
    if (!isWanted) return;
    try {
      // Ends every session with this `peerId` and resolves once the shortened list is stored. If
      // that write fails, the user sees no success message and the error is only logged.
      await WalletConnectManager.killSession(peerId);
      alert(
        strings('walletconnect_sessions.session_ended_title'),
        strings('walletconnect_sessions.session_ended_desc'),
      );
    } catch (error) {
      void AppLogger.error(error, 'WC: Failed to kill session');
    }
  };

  return (
    <MenuPage testID="wallet-connect-sessions-screen">
      {sessions?.length === 0 ? (
        <Text style={[typography.body, styles.empty, { color: colors.text.alternative }]}>
          {strings('walletconnect_sessions.no_active_sessions')}
        </Text>
      ) : null}
      {sessions?.map(session => (
        <SessionRow key={session.clientId} session={session} onEnd={() => void end(session.peerId)} />
      ))}
    </MenuPage>
  );
}

/**
 * A long press on the row and a tap on the button both run `onEnd`. Peers may leave out their name
 * and description; with just a `url`, the texts are the peer id and that address.
 */
function SessionRow({ session, onEnd }: { session: StoredWcSession; onEnd: () => void }) {
  const { colors } = useTheme();
  const { url, name, description } = session.peerMeta;
  const weak = { color: colors.text.alternative };
  return (
    <View style={[styles.card, { backgroundColor: colors.background.alternative }]}>
      <PressableRow testID="session-row" onLongPress={onEnd} style={styles.row}>
        <SiteFavicon url={url} title={name} size={44} />
        <View style={styles.texts}>
          {name ? <Text style={[typography.bodyBold, { color: colors.text.default }]}>{name}</Text> : null}
          <Text style={[typography.address, weak]}>{session.peerId}</Text>
          <Text numberOfLines={3} style={[typography.small, { color: colors.text.default }]}>
            {url}
          </Text>
          {description ? <Text style={[typography.caption, weak]}>{description}</Text> : null}
        </View>
      </PressableRow>
      <IconButton
        name="ellipsis-vertical"
        size={20}
        label={strings('walletconnect_sessions.end_session_title')}
        onPress={onEnd}
        style={styles.more}
      />
    </View>
  );
}

/**
 * `more` floats over the card's corner, so `row` has a wider right padding to keep the texts clear
 * of the button.
 */
const styles = StyleSheet.create({
  empty: { textAlign: 'center', marginTop: space.xxxl },
  card: { borderRadius: radius.l, overflow: 'hidden' },
  row: { flexDirection: 'row', gap: space.m, padding: space.l, paddingRight: space.xxl },
  texts: { flex: 1, gap: space.xxs },
  more: { position: 'absolute', top: space.xs, right: 0 },
});
