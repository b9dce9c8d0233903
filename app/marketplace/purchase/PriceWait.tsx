import { LoadFailure } from 'app/components/shop/LoadFailure';
import { ShopText } from 'app/components/shop/ShopText';
import { strings } from 'app/i18n/strings';
import type { Remote } from 'app/service/remote/useRemote';

/** Why nothing can be bought yet: its price in LMR has not come. */
export const PriceWait = ({ isLoading, refresh }: Pick<Remote<unknown>, 'isLoading' | 'refresh'>) =>
  isLoading ? (
    <ShopText ink="quiet" centered>
      {strings('borvik.dataloading')}
    </ShopText>
  ) : (
    <LoadFailure retry={refresh} />
  );
