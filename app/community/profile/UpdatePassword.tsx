/*
 * Takes the present password and a new one typed twice, checks them, and has changePassword do the
 * change. The order in submit matters: sign-in first, then the local checks, then the change, and
 * only after its success the keychain reset, the event and the closing. Any earlier stop leaves
 * the page open with the typed text intact. The three fields share one state object, and failures
 * become readable texts in explain.
 */
import { useState } from 'react';
import { findPasswordFault } from 'app/access/account/findPasswordFault';
import { changePassword, PasswordRefused } from 'app/access/password/changePassword';
import { passwordEntry } from 'app/access/password/passwordEntry';
import { PasswordKeychain } from 'app/access/PasswordKeychain';
import { vaultExists } from 'app/access/vault';
import { sendEvent } from 'app/appEvents';
import { Card } from 'app/components/shop/Card';
import { MarketPage } from 'app/components/shop/MarketPage';
import { ShopText } from 'app/components/shop/ShopText';
import { SubmitButton } from 'app/components/shop/SubmitButton';
import { useBusySign } from 'app/components/shop/useBusySign';
import { useClosing } from 'app/components/shop/useClosing';
import { TextField } from 'app/components/UI/inputs/TextField';
import { showToast } from 'app/components/UI/sheets/Toast';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import { checkSignedIn } from 'app/service/checkSignedIn';
import { failureToast } from 'app/service/texts/notices';
import { WrongPasswordError } from 'kit/keyrings/vaultErrors';

const LONGEST = 16;
/**
 * The start of the form and also its type: findFault and field take their names from these keys.
 */
const empty = { current: '', next: '', again: '' };

/**
 * Returns the text of the first fault, or undefined if the entry may be submitted. The present
 * password is only checked for being there; whether it is right shows when the change is tried.
 */
function findFault({ current, next, again }: typeof empty): string | undefined {
  if (!current) return strings('shequ.old_password_missing');
  // Two empty fields are equal too, so next is tested by itself first. 'abc' and 'abd' give the
  // mismatch text; only an equal pair reaches findPasswordFault.
  return next && next === again ? findPasswordFault(next) : strings('shequ.new_password_wrong');
}

/**
 * Turns a failed change into a text for the user. A refusal speaks for itself if it has a message,
 * and a wrong password has its own text. Only the unexpected remainder is logged.
 */
function explain(failure: unknown): string {
  if (failure instanceof PasswordRefused) return failure.message || strings('shequ.password_refused');
  if (failure instanceof WrongPasswordError) return strings('reveal_credential.warning_incorrect_password');
  void AppLogger.error(failure, 'Failed to change the password');
  return strings('shequ.password_unchanged');
}

/** Changes the password of the account and of the wallet together, so that the two always match. */
export function UpdatePassword() {
  const [typed, setTyped] = useState(empty);
  const [busy, run] = useBusySign();
  const [isClosing, close] = useClosing(1500);

  const submit = () =>
    run(async say => {
      if (!(await checkSignedIn())) return;
      const fault = findFault(typed);
      if (fault) return failureToast(fault);
      say(strings('notes.waiting'));
      try {
        await changePassword(typed.current, typed.next);
      } catch (failure) {
        // Returning here skips the keychain reset, so after a failed change the stored password is
        // kept.
        return failureToast(explain(failure));
      }
      // The old password in the keychain no longer works.
      await PasswordKeychain.resetGenericPassword();
      sendEvent('updateUserInfoEvent');
      showToast(strings('notes.success'), { duration: 2000 });
      close();
    });

  // Builds the props that the three fields have in common. The name selects the part of the state
  // that is shown and changed; each field adds its own limits afterwards.
  const field = (name: keyof typeof empty, text: string) => ({
    ...passwordEntry,
    'aria-label': text,
    placeholder: text,
    value: typed[name],
    style: { fontSize: 14 },
    // Builds on the latest state, so a change to one field cannot undo one made to another in the
    // same moment.
    onChangeText: (value: string) => setTyped(all => ({ ...all, [name]: value })),
  });

  return (
    <MarketPage testID="update-password" title={strings('shequ.pwd2')} busy={busy}>
      <Card>
        {/* The present password may be longer: the registration sets no limit. */}
        <TextField {...field('current', strings('shequ.pwd4'))} autoComplete="current-password" />
        <TextField {...field('next', strings('shequ.pwd6'))} maxLength={LONGEST} />
        <TextField {...field('again', strings('shequ.pwd7'))} maxLength={LONGEST} />
        <ShopText kind="caption" ink="quiet">
          {strings('shequ.length')}
        </ShopText>
      </Card>
      {vaultExists() ? <ShopText ink="quiet">{strings('shequ.password_opens_wallet')}</ShopText> : null}
      <SubmitButton disabled={isClosing} submit={submit} />
    </MarketPage>
  );
}
