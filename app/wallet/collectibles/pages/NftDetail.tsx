/*
 * Shows one collectible with its facts and, if it can be transferred, a button that starts the
 * send flow. The item is a snapshot from the route, so the page watches the store's transactions
 * and disables the button once a matching transfer has gone out.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { useHeader } from 'app/components/hooks/useHeader';
import { ThemedButton } from 'app/components/UI/buttons/ThemedButton';
import { titleHeader } from 'app/components/UI/headers/titleHeader';
import { MenuPage } from 'app/components/UI/menus/MenuPage';
import { toLowerCaseEquals } from 'app/engine/general';
import { getTransferMethod } from 'app/engine/knownCollectibleContracts';
import { isGrant, readSoleCall } from 'app/engine/transactionData';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { newAssetTransaction } from 'app/store/slices/transaction';
import { radius, space } from 'app/theme/scale';
import { CollectibleStage } from '../CollectibleStage';
import type { GroupItem } from '../contractGroups';
import { KeyValueRow } from '../KeyValueRow';
import { FactsCard } from './FactsCard';

const header = titleHeader('nft.nft_details');

/** Whether the collectible was sent away after the page had opened, which shows it as it was then. */
function useWasSent({ address, tokenId }: GroupItem): boolean {
  // `Date.now` is passed as the initializer, so it is called once, at mount, and the moment stays
  // the same over later renders.
  const [opened] = useState(Date.now);
  return useSelector(({ engine }: RootState) =>
    engine.backgroundState.TransactionController.transactions.some(({ status, time, transaction }) => {
      // Earlier transfers do not count, since the piece may have come back before the page opened.
      // Nor do transactions in other states, such as failed ones.
      if (time <= opened || (status !== 'submitted' && status !== 'confirmed')) return false;
      // A grant gives a permission and moves nothing, so it leaves the button enabled.
      const call = readSoleCall(transaction);
      if (!call || isGrant(call) || !toLowerCaseEquals(call.token, address)) return false;
      // A call without `pieces` has its `amount` compared as the id, since an ERC-721 transfer
      // carries the token id where an ERC-20 one carries the amount. Both sides are bigints, so
      // the token id must be a whole number in text: `BigInt` throws on anything else.
      return (call.pieces ?? [{ id: call.amount }]).some(({ id }) => id === BigInt(tokenId));
    }),
  );
}

/** One collectible at large, and the way to send it. */
export function NftDetail({ navigation, route }: ScreenProps<'NftDetail'>) {
  const dispatch = useDispatch();
  const { width, height } = useWindowDimensions();
  useHeader(navigation, header);
  const { item } = route.params;
  const { address, description, image, name, standard, tokenId } = item;
  const wasSent = useWasSent(item);

  const send = () => {
    // `favorite` and `isCurrentlyOwned` are fixed here, not read from the item.
    const asset = {
      address,
      description,
      favorite: false,
      image,
      isCurrentlyOwned: true,
      name,
      standard,
      tokenId,
    };
    // Dispatched first, so that the asset is in the store when the send flow opens.
    dispatch(newAssetTransaction(asset));
    navigation.navigate('SendFlowView');
  };
  const sendButton = (
    <ThemedButton type="confirm" testID="nft-send-button" disabled={wasSent} onPress={send}>
      {strings('wallet.send_button')}
    </ThemedButton>
  );

  // The stage is at most half the window high and never higher than the width between the side
  // margins.
  return (
    <MenuPage testID="nft-detail" footer={getTransferMethod(item) && sendButton}>
      <CollectibleStage
        collectible={item}
        style={{ height: Math.min(height / 2, width - 2 * space.l), borderRadius: radius.l }}
      />
      <FactsCard title="Nft Details">
        <KeyValueRow Tkey="name" TValue={name} />
        <KeyValueRow Tkey="contract" TValue={address} />
        <KeyValueRow Tkey="tokenId" TValue={tokenId} isWhole />
        <KeyValueRow Tkey="standard" TValue={standard} />
      </FactsCard>
    </MenuPage>
  );
}
