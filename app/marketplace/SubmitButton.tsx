import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import { ShopButton } from 'app/service/page/ShopButton';

/** Ends each of an institution's forms. */
export const SubmitButton = ({ disabled, submit }: { disabled: boolean; submit(): Promise<unknown> }) => (
  <ShopButton
    label={strings('mechanism.goods15')}
    disabled={disabled}
    onPress={() => submit().catch(AppLogger.error)}
  />
);
