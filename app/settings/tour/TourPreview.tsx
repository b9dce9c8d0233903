/*
 * Shows the account's card and, over it, the tour while the step is between 1 and 4. The card
 * hands over its parts through onRef, and the tour measures them to place its callouts.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { useHeader } from 'app/components/hooks/useHeader';
import { titleHeader } from 'app/components/UI/headers/titleHeader';
import { MenuPage } from 'app/components/UI/menus/MenuPage';
import type { ScreenProps } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { selectedAddressSelector } from 'app/store/slices/engine';
import { AccountSummaryCard, type SummaryCardParts } from 'app/wallet/home/AccountSummaryCard';
import { GuidedTour } from './GuidedTour';

const header = titleHeader('wallet.title');

/** For developers: hosts the tour's first four steps, which no screen of the app shows. */
export function TourPreview({ navigation }: ScreenProps) {
  const address = useSelector(selectedAddressSelector);
  const isDue = useSelector(({ wizard: { step } }: RootState) => step >= 1 && step <= 4);
  // The tour covers the whole app, so it must go while another screen lies over this one.
  const isFocused = useIsFocused();
  // State rather than a ref, because the tour has to be drawn again once the card's parts arrive.
  const [card, setCard] = useState<SummaryCardParts>();
  useHeader(navigation, header);
  return (
    <MenuPage isList testID="tour-preview">
      <AccountSummaryCard account={{ address }} navigation={navigation} onRef={setCard} />
      {isDue && isFocused ? <GuidedTour navigation={navigation} coachmarkRef={card} /> : null}
    </MenuPage>
  );
}
