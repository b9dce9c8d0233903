/** The entry of the Android bundle that the tests run: the app as it is, and a way for them to reach into it. */
import 'app/index';

Object.assign(globalThis, { reachIntoApp: () => require('./insideApp').insideApp });
