import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** A page has no host: the root starts at once. */
export function registerRoot<Props extends object>(name: string, root: ComponentType<Props>): void {
  AppRegistry.registerComponent(name, () => root);
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
}
