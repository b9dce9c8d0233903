import { Engine } from 'app/engine/Engine';
import { ChainConfig } from '../ChainConfig';

/** Asks for a personal signature in the wallet's own sheet, in the name of the back end. Rejects when the user says no. */
export const signPersonWithConfirm = (message: string, from: string): Promise<string> =>
  Engine.context.PersonalMessageManager.addUnapprovedMessageAsync({
    data: message,
    from,
    origin: ChainConfig.KELDA_API_HOST,
    meta: { url: ChainConfig.KELDA_API_HOST, title: 'Tavrin' },
  });
