import { strings } from 'app/i18n/strings';
import { ChainConfig } from './ChainConfig';

/** Which back end this build talks to. */
export const ServiceHost = {
  getHost: () => (ChainConfig.DEBUG ? ChainConfig.KELDA_API_DEBUG_HOST : ChainConfig.KELDA_API_ONLINE_HOST),

  getFeedbackURL: () =>
    `${ServiceHost.getHost()}/${strings('kelda.lang') || 'en'}/account/settings/app/feedback`,
};
