import { rememberPage } from '../../core/inFront';
import {
  NavigationService,
  type Params,
  type RouteName,
  type Target,
} from '../../core/NavigationService';
import { ShownError } from '../../core/ShownError';

/** 'shown' means that the message is already on the screen. */
export type MessageTarget = Target | 'shown' | undefined;

/**
 * Opens a page with params from the message:
 * `toPage('UserDetail', ({ sourceId }) => ({ id: sourceId }))`
 */
export const toPage =
  <Message extends unknown[]>(
    route: RouteName,
    paramsOf: (...message: Message) => Params = () => ({}),
  ) =>
  (...message: Message): MessageTarget => ({ route, params: paramsOf(...message) });

/**
 * Opens what a message is about, unless the user has opened another page meanwhile. Returns true if
 * it was shown without leaving the page.
 */
export async function followMessage(
  find: () => MessageTarget | Promise<MessageTarget>,
): Promise<boolean> {
  const ifStillHere = rememberPage();
  const target = await find();
  if (!target) throw new ShownError('暂无数据');
  if (target === 'shown') return true;
  ifStillHere(() => NavigationService.navigate(target.route, target.params));
  return false;
}
