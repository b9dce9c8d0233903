import Module from 'node:module';
import type { ReactElement } from 'react';

// Outside the app the components of react-native-svg are the elements that they are named after.
const tags = new Proxy({}, { get: (_, name: string) => name[0].toLowerCase() + name.slice(1) });
const loader = Module as unknown as { _load(name: string, ...rest: unknown[]): unknown };
const load = loader._load;
loader._load = (name, ...rest) => (name === 'react-native-svg' ? tags : load(name, ...rest));

/** Gives the markup of the app's drawings in plain Node. They must be loaded after this file. */
export const { renderToStaticMarkup } = require('react-dom/server') as {
  renderToStaticMarkup(picture: ReactElement): string;
};
