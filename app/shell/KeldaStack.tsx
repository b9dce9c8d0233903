import { SideDrawer } from 'app/settings/drawer/SideDrawer';
import { navigatorComponent } from './navigation/Navigator';

const Stack = navigatorComponent('KeldaStack');

/** The wallet, orders and settings, inside a side drawer of their own. */
export function KeldaStack() {
  return (
    <SideDrawer>
      <Stack />
    </SideDrawer>
  );
}
