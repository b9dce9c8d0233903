import { strings } from 'app/i18n/strings';
import { ListSwitch } from '../tiles/ListSwitch';
import type { BuyType } from './buyType';

/** Cash or LMR. */
export const PurchaseTabs = ({ tab, onChoose }: { tab: BuyType; onChoose(tab: BuyType): void }) => (
  <ListSwitch labels={[strings('borvik.cash8'), strings('borvik.lmr5')]} chosen={tab} onChoose={onChoose} />
);
