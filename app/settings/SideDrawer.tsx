import type { ReactNode, Ref } from 'react';
import type { SideDrawerHandle } from 'app/shell/DrawerContext';

export function SideDrawer({
  children,
}: {
  ref?: Ref<SideDrawerHandle>;
  navigation: any;
  children?: ReactNode;
}) {
  return children;
}
