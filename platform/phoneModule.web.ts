import type { PhoneModule } from './phoneModule';

export const phoneModule = null as PhoneModule | null;
export type { PhoneModule };
