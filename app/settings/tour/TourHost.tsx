/*
 * Watches the store and mounts the tour while one of its last two steps is due, loading the tour's
 * code at that moment.
 */
import { useNavigation } from '@react-navigation/native';
import { useSelector } from 'react-redux';
import { useLoaded } from 'app/components/hooks/useLoaded';
import type { ScreenNavigation } from 'app/navigation/routeTypes';
import type { RootState } from 'app/store/RootState';
import { TOUR_DRAWER_STEP, TOUR_SEARCH_STEP } from 'app/store/slices/wizard';

const loadTour = () => import('./GuidedTour');

/**
 * The search step also needs the browser's route, so the callout goes away when the user is
 * elsewhere.
 */
const isDue = ({ wizard: { step }, navigation }: RootState) =>
  step === TOUR_DRAWER_STEP || (step === TOUR_SEARCH_STEP && navigation.currentRoute === 'BrowserView');

/** Shows the tour's last two steps, which belong to the drawer and to the browser. */
export function TourHost() {
  return useSelector(isDue) ? <LoadedTour /> : null;
}

/**
 * Kept apart from TourHost so that loading starts when a step is due.
 */
function LoadedTour() {
  const navigation = useNavigation<ScreenNavigation>();
  const loaded = useLoaded(loadTour);
  return loaded ? <loaded.GuidedTour navigation={navigation} /> : null;
}
