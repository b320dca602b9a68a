import { signInFamily } from './signIn';

export const families = [...signInFamily];
