import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import { ShopButton } from './ShopButton';

/** Ends a form that goes to the back end. */
export const SubmitButton = ({ disabled, submit }: { disabled: boolean; submit(): Promise<unknown> }) => (
  <ShopButton
    label={strings('mechanism.goods15')}
    disabled={disabled}
    onPress={() => submit().catch(AppLogger.error)}
  />
);
