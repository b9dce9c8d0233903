import { useMemo, useRef } from 'react';
import { SideDrawer } from 'app/settings/SideDrawer';
import { DrawerContext, type SideDrawerHandle } from './DrawerContext';
import { navigatorComponent } from './navigation/Navigator';

const Stack = navigatorComponent('KeldaStack');

/** The wallet, orders and settings, inside a side drawer of their own. */
export function KeldaStack({ navigation }: { navigation: any }) {
  const drawerRef = useRef<SideDrawerHandle>(null);
  const drawer = useMemo(() => ({ drawerRef }), []);
  return (
    <DrawerContext.Provider value={drawer}>
      <SideDrawer ref={drawerRef} navigation={navigation}>
        <Stack />
      </SideDrawer>
    </DrawerContext.Provider>
  );
}
