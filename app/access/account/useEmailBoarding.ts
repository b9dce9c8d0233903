import { useEffect, useRef, useState } from 'react';
import { AppLogger } from 'app/engine/AppLogger';
import { strings } from 'app/i18n/strings';
import { isAccepted } from 'app/service/replies';
import { ServiceApi } from 'app/service/ServiceApi';
import {
  AccountError,
  findEmailFault,
  findRegistrationFault,
  logIn,
  register,
  type Arrival,
  type Ask,
} from './emailAccount';

/** The back end sends no more than one code in this time. */
const CODE_PAUSE = 50_000;
const PAUSE_NOTE = 5_000;

const text = (name: string) => strings(`kelda.wallet.${name}`);

export type BoardingStep = 1 | 2 | 3;

const emptyForm = { email: '', verifyCode: '', invitationcode: '', password: '', rePassword: '' };
export type BoardingForm = typeof emptyForm;

interface Messages {
  errorMessage?: string;
  infoMessage?: string;
}

/** The three steps to an account: e-mail, then registration or log-in. */
export function useEmailBoarding(mayReplaceWallet: Ask, onArrival: (arrival: Arrival) => void) {
  const [step, setStep] = useState<BoardingStep>(1);
  const [form, setForm] = useState(emptyForm);
  const [{ errorMessage, infoMessage }, say] = useState<Messages>({});
  /** What is going on; the entries are away meanwhile. */
  const [loadingMsg, setLoadingMsg] = useState<string>();
  const lastRequareVerifyCode = useRef(0);
  const note = useRef<ReturnType<typeof setTimeout>>(undefined);
  const running = useRef(false);
  useEffect(() => () => clearTimeout(note.current), []);

  const email = form.email.trim();
  const change = (field: keyof BoardingForm) => (value: string) =>
    setForm(before => ({ ...before, [field]: value }));

  const run = async (task: () => Promise<void>) => {
    if (running.current) return;
    running.current = true;
    clearTimeout(note.current);
    try {
      await task();
    } catch (failure) {
      if (!(failure instanceof AccountError)) void AppLogger.error(failure as Error, 'Account: failed');
      say({ errorMessage: (failure as Error).message });
    } finally {
      running.current = false;
      setLoadingMsg(undefined);
    }
  };

  const toRegistration = (messages?: Messages) => {
    setStep(2);
    if (messages) say(messages);
  };

  const requestCode = async () => {
    setLoadingMsg(text('get_the_verify_code'));
    const elapsed = Date.now() - lastRequareVerifyCode.current;
    if (elapsed < CODE_PAUSE) {
      say({
        errorMessage: `${text('verify_code_frequent')}${(CODE_PAUSE - elapsed) / 1000}${text('seconds')}`,
      });
      note.current = setTimeout(() => say({}), PAUSE_NOTE);
      return;
    }
    lastRequareVerifyCode.current = Date.now();
    const reply = await ServiceApi.getEmailVerifyCode({ email, tpl: 'register' });
    if (isAccepted(reply)) toRegistration({ infoMessage: `${text('verify_code_has_send')}${email}` });
    else say({ errorMessage: text('verify_code_send_failed') });
  };

  const checkAccount = async () => {
    const fault = findEmailFault(form.email);
    if (fault) return say({ errorMessage: fault });
    setLoadingMsg(text('verify_email'));
    const reply = await ServiceApi.authEmailExists({ selectedAddress: '', email });
    if (!isAccepted(reply)) return toRegistration();
    if (!reply.data) return requestCode();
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
      run(() => {
        say({});
        setLoadingMsg(text('loading'));
        return checkAccount();
      }),

    register: () =>
      run(async () => {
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
          arrive(await register(entries, mayReplaceWallet, setLoadingMsg));
        } catch (failure) {
          setForm(before => ({ ...before, verifyCode: '', password: '', rePassword: '' }));
          throw failure;
        }
      }),

    logIn: () =>
      run(async () => {
        say({});
        const arrival = await logIn(
          { email: form.email, password: form.password },
          mayReplaceWallet,
          setLoadingMsg,
        );
        if (arrival) change('password')('');
        arrive(arrival);
      }),

    /** One step back; false on the first. */
    goBack: () => {
      if (step > 1) setStep((step - 1) as BoardingStep);
      return step > 1;
    },
  };
}
