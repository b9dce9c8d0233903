import { useContext } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from 'app/components/UI/pictures/Icon';
import { SiteFavicon } from 'app/components/UI/pictures/SiteFavicon';
import { SheetDragContext } from 'app/components/UI/sheets/BottomSheet';
import { renderShortAddress } from 'app/engine/addresses';
import { getHost, getUrlObj } from 'app/engine/browserInput';
import { space, typography } from 'app/theme/scale';
import { useTheme } from 'app/theme/theme';
import { parseRequester } from '../../parseRequester';
import type { PageMeta } from '../queue/ApprovalRequest';
import { NetworkLine } from './NetworkLine';

const ICON_SIZE = 48;

export interface PageInformation extends PageMeta {
  /** As recorded with the request. */
  origin?: string;
  /** The name under which the wallet itself opened the page. */
  currentEnsName?: string;
  /** Named in place of a site, for a link or a scanned code. */
  spenderAddress?: string;
}

interface Props {
  currentPageInformation: PageInformation;
  /** Of the request's own network, where the present one may be another by then. */
  chainId?: string;
}

/** Who asks, and on which network. The recorded origin names the site; the page's address only adds its scheme. */
export function RequestOriginHeader({ currentPageInformation, chainId }: Props) {
  const { colors } = useTheme();
  const drag = useContext(SheetDragContext);
  const { url = '', origin = url, icon, currentEnsName, spenderAddress } = currentPageInformation;
  const { kind, host, address, isLink } = parseRequester(origin);
  const site = [address, url].find(one => one.includes('://') && getHost(one) === host);
  const isSecure = site && getUrlObj(site).protocol === 'https:';
  const name = isLink ? renderShortAddress(spenderAddress) : currentEnsName ? getHost(currentEnsName) : host;

  return (
    <View {...drag} testID="request-origin" style={styles.header}>
      {isLink ? (
        <View style={[styles.disc, { borderColor: colors.border.default }]}>
          <Icon name={kind === 'qr-code' ? 'qrcode' : 'link'} size={26} color={colors.text.default} />
        </View>
      ) : (
        <SiteFavicon url={currentEnsName ?? host} icon={icon} size={ICON_SIZE} />
      )}
      <View style={styles.row}>
        {site ? (
          <Icon
            testID={isSecure ? 'origin-secure' : 'origin-insecure'}
            name={isSecure ? 'lock-closed' : 'warning'}
            size={15}
            color={colors.text.default}
          />
        ) : null}
        {/* Never cut short: the end of a long name says whose it is. */}
        <Text
          testID="request-origin-name"
          style={[typography.bodyBold, styles.name, { color: colors.text.default }]}
        >
          {name}
        </Text>
      </View>
      <NetworkLine chainId={chainId} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: space.xxs },
  disc: {
    width: ICON_SIZE,
    height: ICON_SIZE,
    borderRadius: ICON_SIZE / 2,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: '100%' },
  name: { flexShrink: 1, minWidth: 0, textAlign: 'center' },
});
