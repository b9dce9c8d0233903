import { useState } from 'react';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopButton } from 'app/components/shop/ShopButton';
import { ShopText } from 'app/components/shop/ShopText';
import { RadioSheet } from 'app/components/UI/sheets/RadioSheet';
import { strings } from 'app/i18n/strings';
import type { ScreenProps } from 'app/navigation/routeTypes';
import { KIND_NAMES, type InstitutionKind } from './InstitutionKind';
import { JoinRow } from './JoinRow';

/** Asks what kind of institution applies. */
export function KindChoice({ navigation }: ScreenProps) {
  const [kind, setKind] = useState<InstitutionKind>('hospital');
  const [isChoosing, setChoosing] = useState(false);

  return (
    <MarketPage testID="kind-choice" title={strings('mechanism.agencycert')}>
      <ShopText role="heading" kind="heading">
        {strings('mechanism.chooose')}
      </ShopText>
      <JoinRow
        label={strings('mechanism.type')}
        value={strings(KIND_NAMES[kind])}
        onPress={() => setChoosing(true)}
      />
      <ShopButton
        label={strings('transaction.next')}
        onPress={() => navigation.navigate('InstitutAuth', { selectedValue: kind })}
      />
      <RadioSheet<InstitutionKind>
        title={strings('mechanism.type')}
        choices={KIND_NAMES}
        chosen={kind}
        isVisible={isChoosing}
        onChoose={setKind}
        onClose={() => setChoosing(false)}
      />
    </MarketPage>
  );
}
