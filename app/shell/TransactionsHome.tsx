import { SideDrawer } from 'app/settings/drawer/SideDrawer';
import { navigatorComponent } from './navigation/Navigator';

const Stack = navigatorComponent('TransactionsHome');

/** The activity as a tapped notice opens it, with the side drawer that its menu button needs. */
export const TransactionsHome = () => (
  <SideDrawer>
    <Stack />
  </SideDrawer>
);
