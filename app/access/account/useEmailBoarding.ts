import { useEffect, useRef, useState } from 'react';
import { lockCover } from 'app/components/UI/sheets/lockCover';
import { AppLogger } from 'app/engine/AppLogger';
import { explainFailure } from 'app/engine/explainFailure';
import { strings } from 'app/i18n/strings';
import { isAccepted, isRefused } from 'app/service/replies';
import { ServiceApi } from 'app/service/ServiceApi';
import { elapsedSince } from 'kit/controllers/elapsedSince';
import { AccountError, logIn, register, type Arrival, type User } from './emailAccount';
import { findEmailFault, findRegistrationFault } from './entryFaults';

/** The back end sends no more than one code in this time. */
const CODE_PAUSE = 50_000;
const PAUSE_NOTE = 5_000;

const text = (name: string) => strings(`kelda.wallet.${name}`);

/** An answer that comes while the lock covers the form must not open the wallet to whoever holds the phone. */
const unlessLocked = (user: User): User => ({ ...user, hasLeft: () => user.hasLeft() || lockCover.get() });

type BoardingStep = 1 | 2 | 3;

const emptyForm = { email: '', verifyCode: '', invitationcode: '', password: '', rePassword: '' };
export type BoardingForm = typeof emptyForm;

interface Messages {
  errorMessage?: string;
  infoMessage?: string;
}

/** The three steps to an account: e-mail, then registration or log-in. */
export function useEmailBoarding(
  questions: Omit<User, 'progress' | 'hasLeft'>,
  onArrival: (arrival: Arrival) => void,
) {
  const [step, setStep] = useState<BoardingStep>(1);
  const [form, setForm] = useState(emptyForm);
  const [{ errorMessage, infoMessage }, say] = useState<Messages>({});
  /** The progress text, which replaces the form while a request runs. */
  const [loadingMsg, setLoadingMsg] = useState<string>();
  const lastRequareVerifyCode = useRef(0);
  const note = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** The callbacks of the registration or log-in that is in progress. */
  const waiting = useRef<User>(undefined);
  useEffect(
    () => () => {
      clearTimeout(note.current);
      waiting.current = undefined;
    },
    [],
  );

  const email = form.email.trim();
  const change = (field: keyof BoardingForm) => (value: string) => {
    setForm(before => ({ ...before, [field]: value }));
    // An error tells of what stood there before.
    say(before => ({ infoMessage: before.infoMessage }));
  };

  const stopWaiting = () => {
    waiting.current = undefined;
    setLoadingMsg(undefined);
  };

  const run = async (task: (user: User) => Promise<void>) => {
    if (waiting.current) return;
    const user: User = {
      ...questions,
      hasLeft: () => waiting.current !== user,
      progress: message => user.hasLeft() || setLoadingMsg(message),
    };
    waiting.current = user;
    clearTimeout(note.current);
    try {
      await task(user);
    } catch (failure) {
      if (!(failure instanceof AccountError)) void AppLogger.error(failure as Error, 'Account: failed');
      if (!user.hasLeft()) say({ errorMessage: explainFailure(failure) });
    } finally {
      if (!user.hasLeft()) stopWaiting();
    }
  };

  const requestCode = async (user: User) => {
    setLoadingMsg(text('get_the_verify_code'));
    const elapsed = elapsedSince(lastRequareVerifyCode.current);
    if (elapsed < CODE_PAUSE) {
      say({
        errorMessage: `${text('verify_code_frequent')}${(CODE_PAUSE - elapsed) / 1000}${text('seconds')}`,
      });
      note.current = setTimeout(() => say({}), PAUSE_NOTE);
      return;
    }
    lastRequareVerifyCode.current = Date.now();
    const reply = await ServiceApi.getEmailVerifyCode({ email, tpl: 'register' });
    if (user.hasLeft()) return;
    if (!isAccepted(reply)) return say({ errorMessage: text('verify_code_send_failed') });
    setStep(2);
    say({ infoMessage: `${text('verify_code_has_send')}${email}` });
  };

  const checkAccount = async (user: User) => {
    const fault = findEmailFault(form.email);
    if (fault) return say({ errorMessage: fault });
    setLoadingMsg(text('verify_email'));
    const reply = await ServiceApi.authEmailExists({ selectedAddress: '', email });
    if (user.hasLeft()) return;
    if (!isAccepted(reply))
      return say({ errorMessage: (isRefused(reply) && reply.message) || text('server_unreachable') });
    if (!reply.data) return requestCode(user);
    say({});
    setStep(3);
  };

  const arrive = (arrival?: Arrival) => arrival && onArrival(arrival);

  return {
    step,
    form,
    change,
    errorMessage,
    infoMessage,
    loadingMsg,

    checkEmail: () => run(checkAccount),

    resendCode: () =>
      run(user => {
        say({});
        setLoadingMsg(text('loading'));
        return checkAccount(user);
      }),

    register: () =>
      run(async user => {
        const entries = {
          email: form.email,
          password: form.password,
          confirmation: form.rePassword,
          code: form.verifyCode,
          invitation: form.invitationcode,
        };
        const fault = findRegistrationFault(entries);
        if (fault) return say({ errorMessage: fault });
        say({});
        try {
          arrive(await register(entries, unlessLocked(user)));
        } catch (failure) {
          if (!user.hasLeft()) change('verifyCode')('');
          throw failure;
        }
      }),

    logIn: () =>
      run(async user => {
        say({});
        const arrival = await logIn({ email: form.email, password: form.password }, unlessLocked(user));
        if (arrival) change('password')('');
        arrive(arrival);
      }),

    /** Stops waiting, or goes one step back; false at the first. */
    goBack: () => {
      if (waiting.current) {
        stopWaiting();
        return true;
      }
      if (step === 1) return false;
      if (step === 3) change('password')('');
      say({});
      setStep(step === 3 ? 2 : 1);
      return true;
    },
  };
}
