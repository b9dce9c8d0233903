import type { RootState } from 'app/store/RootState';

export const swapsStateSelector = ({ engine }: RootState) => engine.backgroundState.SwapsController;
