import { backEnd } from '../core/backEnd';
import { cartEndpoints } from './main/cart';
import { homeEndpoints } from './main/home';
import { signInEndpoints } from './main/signIn';

// The core makes a few calls by itself, the first before anything is drawn: they don't wait for the
// catalogue of all the others.
Object.assign(backEnd, {
  ...signInEndpoints,
  ...homeEndpoints,
  ...cartEndpoints,
} satisfies typeof backEnd);
