import type { Service } from '../Service';

/** Takes analytics events; `GET /seen/events` tells them. */
export const events = (): Service => ({
  routes: { 'POST /events': () => ({}), 'POST /': () => ({}), 'GET /variables': () => ({}) },
});
