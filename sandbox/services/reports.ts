import type { Service } from '../Service';

/** Takes crash reports; `GET /seen/reports` tells them. */
export const reports = (): Service => ({ routes: { 'POST /reports': () => ({}), 'POST /': () => ({}) } });
