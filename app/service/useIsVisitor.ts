import { readLoginData } from './accountSession';
import { useRemote } from './remote/useRemote';

/** True for who is not signed in to the e-mail account, with a wallet or without. Undefined until it is known. */
export const useIsVisitor = () => useRemote(['is visitor'], async () => !(await readLoginData())).data;
