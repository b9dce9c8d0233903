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
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { createCollection, readPledge, readTerm } from 'app/service/chain/createCollection';
import { purchases } from 'app/service/chain/purchaseOnce';
import { REFRESH_INTERVAL, useRemote } from 'app/service/remote/useRemote';
import { ServiceApi } from 'app/service/ServiceApi';
import { pledgeText } from 'app/service/texts/figures';
import { infoToast } from 'app/service/texts/notices';
import { refreshHoldings } from '../holdings/refreshHoldings';
import { useFreshHoldings } from '../holdings/useFreshHoldings';
import { buy } from '../purchase/buy';

/** Empty for who is no merchant. The back end knows the institution by the session, whatever id is asked for. */
async function loadOwnInstitution() {
  const { success, data = {} } = await ServiceApi.getInstutionInfo1({ institutionId: 1 });
  return success ? data : undefined;
}

const readTerms = async () => {
  const [amount, days] = await Promise.all([readPledge(), readTerm()]);
  return { amount, days };
};

/** An institution locks LMR in the factory, and gets the collection in which its products are sold. */
export function Pledge({ navigation }: ScreenProps) {
  const account = useSelectedAddress();
  const { lmr } = useFreshHoldings();
  const { data: institution, isLoading, refresh } = useRemote(['own institution'], loadOwnInstitution);
  const terms = useRemote(['pledge terms'], readTerms, { every: REFRESH_INTERVAL });
  const [busy, run] = useBusySign();
  // What any other account locks gives the institution no collection.
  const pledger = institution?.insWalletAddress ?? account;

  async function pledge(shown: bigint, say: Say) {
    if (!account) return infoToast(strings('mechanism.no_wallet'));
    const deal = {
      purchase: purchases.pledge(),
      goods: () => ({ name: strings('mechanism.zhiya'), cost: `${pledgeText(shown)} LMR` }),
      async pay(password: string) {
        await createCollection(password, account, shown, say);
        return true;
      },
      failure: strings('borvik.pledge_failed'),
    };
    const outcome = await buy(navigation, account, deal, say);
    if (outcome) infoToast(strings('borvik.pledged'));
    refreshHoldings();
    say(strings('borvik.Load'));
    await refresh();
  }

  function nextStep() {
    // The factory would take the LMR all the same.
    if (institution && !Object.keys(institution).length)
      return (
        <Card>
          <ShopText>{strings('mechanism.no_merchant')}</ShopText>
        </Card>
      );
    if (institution?.insCollectionAddr)
      return (
        <Card>
          <ShopText ink="quiet">{strings('mechanism.current_bind_address')}</ShopText>
          <ShopText testID="pledge-collection" kind="address" selectable>
            {institution.insCollectionAddr}
          </ShopText>
        </Card>
      );
    if (pledger && !toLowerCaseEquals(pledger, account))
      return (
        <Card>
          <ShopText>{strings('mechanism.other_pledger')}</ShopText>
        </Card>
      );
    if (institution && terms.data) {
      const { amount, days } = terms.data;
      return (
        <>
          <ShopText ink="quiet">{strings('mechanism.pledge_term', { days })}</ShopText>
          <ShopButton
            look="buy"
            label={strings('borvik.create_collection', { amount: pledgeText(amount) })}
            onPress={() => run(say => pledge(amount, say)).catch(AppLogger.error)}
          />
        </>
      );
    }
    // Nobody pledges before it is known whether they are a merchant, and how much it takes.
    return isLoading || terms.isLoading ? null : (
      <LoadFailure retry={() => Promise.all([refresh(), terms.refresh()])} />
    );
  }

  return (
    <MarketPage testID="pledge" title={strings('mechanism.zhiya')} busy={busy}>
      <Card title={strings('mechanism.mechanism_info')}>
        <Fact label={strings('mechanism.mechanism_name')} value={institution?.institutionName ?? '--'} />
        <AddressFact label={strings('borvik.suocangdizhi')} value={institution && pledger} />
        <Fact
          testID="pledge-balance"
          label={strings('mechanism.current_lmr_balance')}
          value={lmr?.toString()}
        />
      </Card>
      {nextStep()}
    </MarketPage>
  );
}
