import { settings } from 'app/buildSettings';

/** Addresses that stand among the texts and are the same in every language. */
export const supportContact = `mail:${settings.supportMail}`;
export const documentationUrl = settings.docsUrl;
