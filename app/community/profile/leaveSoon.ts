import type { ScreenNavigation } from 'app/navigation/routeTypes';
import { sleep } from 'kit/controllers/sleep';

/** Goes back once the news of a success can have been read, unless the user has left by then. */
export async function leaveSoon(navigation: ScreenNavigation): Promise<void> {
  await sleep(1500);
  if (navigation.isFocused()) navigation.goBack();
}
