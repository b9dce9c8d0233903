import { useState } from 'react';
import { useStore } from 'react-redux';
import { formatUnits } from 'viem/utils';
import { Card } from 'app/components/shop/Card';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { useBusySign } from 'app/components/shop/useBusySign';
import { TextField } from 'app/components/UI/inputs/TextField';
import { Picture } from 'app/components/UI/pictures/Picture';
import { strings } from 'app/i18n/strings';
import { CoinPicture } from 'app/images/CoinPicture';
import { StagePicture } from 'app/images/StagePicture';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { askWalletPassword } from 'app/service/chain/askWalletPassword';
import { calcelSellNFT } from 'app/service/chain/calcelSellNFT';
import { doSellNFT } from 'app/service/chain/doSellNFT';
import { readPrice } from 'app/service/chain/readPrice';
import { UnfinishedError } from 'app/service/chain/sendAndWait';
import { tellFailure } from 'app/service/chain/tellFailure';
import { getTcInfo } from 'app/service/texts/stages';
import type { RootState } from 'app/store/RootState';
import { updateNftData } from 'app/store/slices/cell';
import { radius } from 'app/theme/scale';
import { refreshHoldings } from '../holdings/refreshHoldings';
import { LmrPrice } from './LmrPrice';
import { NftFacts } from './NftFacts';

/** Offers one of the user's service NFTs for sale, or takes the offer back. */
export function SellNft({ navigation, route }: ScreenProps<'SellNft'>) {
  const { selectedNFT, nftaddress } = route.params;
  const store = useStore<RootState>();
  const held = () => store.getState().cell.nftData.find(({ nftId }) => nftId === selectedNFT.nftId);
  const [nft, setNft] = useState(() => held() ?? selectedNFT);
  const [price, setPrice] = useState('');
  const [busy, run] = useBusySign();

  const change = () =>
    run(async say => {
      // Nobody is asked to sign a price that is none, or pays to offer what cannot be sold.
      if (!nft.isSell) {
        if ((held() ?? nft).status) throw new UnfinishedError(strings('borvik.nftused'));
        readPrice(price);
      }
      const password = await askWalletPassword({
        name: `${strings(nft.isSell ? 'borvik.cancelsell' : 'borvik.sell')}: ${nft.nftIdText}`,
        cost: nft.isSell ? undefined : `${price.trim()} LMR`,
      });
      if (password === null) return;
      const owner = nft.owner ?? '';
      const changed = await (nft.isSell
        ? calcelSellNFT(say, password, owner, nft)
        : doSellNFT(say, password, price, owner, nft));
      // The action toggles `isSell`, which a refresh may already have updated.
      if (held()?.isSell !== changed.isSell) store.dispatch(updateNftData(changed));
      refreshHoldings();
      if (changed.owner) setNft(changed);
      else if (navigation.isFocused()) navigation.goBack();
    }).catch(error =>
      tellFailure(nft.isSell ? `${strings('borvik.cancelerr')} : ` : strings('borvik.sell_failed'), error),
    );

  return (
    <MarketPage testID="sell-nft" title={strings('wallet.transactions')} busy={busy}>
      <Card>
        <Picture
          source={getTcInfo(nft.stage).tcImage}
          width="100%"
          height={180}
          radius={radius.m}
          fallback={<StagePicture />}
        />
        <NftFacts serial={nft.nftIdText} party={[strings('borvik.owner'), nft.owner]} contract={nftaddress} />
      </Card>
      <Card>
        {nft.isSell ? (
          // Nobody tells the price that a former owner has asked for.
          !!Number(nft.price) && <LmrPrice amount={formatUnits(BigInt(nft.price ?? 0), 18)} />
        ) : (
          <TextField
            testID="sell-price"
            aria-label={strings('borvik.price')}
            inputMode="decimal"
            placeholder="0.0"
            value={price}
            onChangeText={setPrice}
            left={<CoinPicture name="LMR" size={28} />}
            right={<ShopText kind="bodyBold">LMR</ShopText>}
          />
        )}
        <ShopButton
          look={nft.isSell ? 'soft' : 'filled'}
          label={strings(nft.isSell ? 'borvik.cancelsell' : 'borvik.tosell')}
          onPress={change}
        />
      </Card>
    </MarketPage>
  );
}
