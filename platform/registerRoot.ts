import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** The host starts the root by this name and passes it its launch options. */
export const registerRoot = <Props extends object>(name: string, root: ComponentType<Props>): void =>
  void AppRegistry.registerComponent(name, () => root);
