import { backEnd } from '../core/backEnd';
import { cartEndpoints } from './main/cart';
import { homeEndpoints } from './main/home';
import { signInEndpoints } from './main/signIn';

// The requests that the core itself sends. The first one is sent before anything is drawn, so it can't wait
// until the table of all endpoints is loaded.
Object.assign(backEnd, {
  ...signInEndpoints,
  ...homeEndpoints,
  ...cartEndpoints,
} satisfies typeof backEnd);
