import { useSelectedAddress } from 'app/components/hooks/useSelectedAddress';
import { Card } from 'app/components/shop/Card';
import { AddressFact, Fact } from 'app/components/shop/Facts';
import { LoadFailure } from 'app/components/shop/LoadFailure';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { useBusySign, type Say } from 'app/components/shop/useBusySign';
import { AppLogger } from 'app/engine/AppLogger';
import { toLowerCaseEquals } from 'app/engine/general';
import { fromWei } from 'app/engine/numbers';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { askWalletPassword } from 'app/service/chain/askWalletPassword';
import { createCollection, readPledge } from 'app/service/chain/createCollection';
import { purchaseOnce, purchases } from 'app/service/chain/purchaseOnce';
import { tellFailure } from 'app/service/chain/tellFailure';
import { checkSignedIn } from 'app/service/checkSignedIn';
import { REFRESH_INTERVAL, useRemote } from 'app/service/remote/useRemote';
import { ServiceApi } from 'app/service/ServiceApi';
import { amountText } from 'app/service/texts/figures';
import { infoToast } from 'app/service/texts/notices';
import { refreshHoldings } from '../holdings/refreshHoldings';
import { useFreshHoldings } from '../holdings/useFreshHoldings';

/** The back end knows the institution by the session, whatever id is asked for. Empty for who is no merchant. */
async function loadOwnInstitution() {
  if (!(await checkSignedIn())) return undefined;
  const { success, data = {} } = await ServiceApi.getInstutionInfo1({ institutionId: 1 });
  return success ? data : undefined;
}

/** An institution locks LMR in the factory, and gets the collection in which its products are sold. */
export function Pledge({ navigation }: ScreenProps) {
  const account = useSelectedAddress();
  const { lmr } = useFreshHoldings();
  const { data: institution, isLoading, refresh } = useRemote(['own institution'], loadOwnInstitution);
  const amount = useRemote(['pledge'], readPledge, { every: REFRESH_INTERVAL });
  const [busy, run] = useBusySign();
  const isNoMerchant = !!institution && !Object.keys(institution).length;
  // What any other account locks gives the institution no collection.
  const pledger = institution?.insWalletAddress ?? account;

  async function pledge(shown: bigint, say: Say) {
    if (!account) return infoToast(strings('mechanism.no_wallet'));
    say(strings('notes.waiting'));
    const outcome = await purchaseOnce(account, purchases.pledge(), async () => {
      if (!navigation.isFocused()) return false;
      const password = await askWalletPassword({
        name: strings('mechanism.zhiya'),
        cost: `${amountText(fromWei(shown))} LMR`,
      });
      if (password === null) return false;
      await createCollection(password, account, shown, say);
      return true;
    }).catch(failure => tellFailure(strings('borvik.pledge_failed'), failure));
    if (outcome) infoToast(strings('borvik.pledged'));
    refreshHoldings();
    say(strings('borvik.Load'));
    await refresh();
  }

  return (
    <MarketPage testID="pledge" title={strings('mechanism.zhiya')} busy={busy}>
      <Card title={strings('mechanism.mechanism_info')}>
        <Fact label={strings('mechanism.mechanism_name')} value={institution?.institutionName ?? '--'} />
        <AddressFact label={strings('borvik.suocangdizhi')} value={pledger} />
        <Fact
          testID="pledge-balance"
          label={strings('mechanism.current_lmr_balance')}
          value={amountText(lmr)}
        />
      </Card>
      {institution?.insCollectionAddr ? (
        <Card>
          <ShopText ink="quiet">{strings('mechanism.current_bind_address')}</ShopText>
          <ShopText testID="pledge-collection" kind="address" selectable>
            {institution.insCollectionAddr}
          </ShopText>
        </Card>
      ) : isNoMerchant ? (
        <Card>
          <ShopText>{strings('mechanism.no_merchant').trim()}</ShopText>
          <ShopButton
            label={strings('mechanism.shangjiaruzhu')}
            onPress={() => navigation.navigate('InstitutAuth', { selectedValue: 'hospital' })}
          />
        </Card>
      ) : pledger && !toLowerCaseEquals(pledger, account) ? (
        <ShopText centered>{strings('mechanism.other_pledger')}</ShopText>
      ) : institution && amount.data !== undefined ? (
        <ShopButton
          look="buy"
          label={strings('borvik.create_collection', { amount: amountText(fromWei(amount.data)) })}
          onPress={() => run(say => pledge(amount.data!, say)).catch(AppLogger.error)}
        />
      ) : isLoading || amount.isLoading ? null : (
        // Nobody pledges before it is known whether they are a merchant, and how much it takes.
        <LoadFailure retry={() => Promise.all([refresh(), amount.refresh()])} />
      )}
    </MarketPage>
  );
}
