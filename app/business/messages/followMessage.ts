import { fromHere } from '../../core/inFront';
import {
  NavigationService,
  type Params,
  type RouteName,
  type Target,
} from '../../core/NavigationService';
import { ShownError } from '../../core/ShownError';

/** "shown": it is already on the screen. */
export type Found = Target | 'shown' | undefined;

/** `toPage('UserDetail', ({ sourceId }) => ({ id: sourceId }))`: a page, with what the message says of it. */
export const toPage =
  <Message extends unknown[]>(
    route: RouteName,
    paramsOf: (...message: Message) => Params = () => ({}),
  ) =>
  (...message: Message): Found => ({ route, params: paramsOf(...message) });

/**
 * Opens what a message is about, unless the user has gone to another page meanwhile. Gives true when it
 * was shown without leaving the page.
 */
export async function followMessage(find: () => Found | Promise<Found>): Promise<boolean> {
  const here = fromHere();
  const found = await find();
  if (!found) throw new ShownError('暂无数据');
  if (found === 'shown') return true;
  here(() => NavigationService.navigate(found.route, found.params));
  return false;
}
