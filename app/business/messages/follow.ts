import { isInFront } from '../../core/inFront';
import { NavigationService, type Target } from '../../core/NavigationService';
import { Refused } from '../../core/Refused';

export type Found = Target | undefined;

/** Opens what a message is about. Whoever has gone on while it was looked for stays where they are. */
export async function follow(find: () => Found | Promise<Found>): Promise<void> {
  const here = NavigationService.getCurrentNav()?.key;
  const target = await find();
  if (!target) throw new Refused('暂无数据');
  if (isInFront(here)) NavigationService.navigate(target.route, target.params);
}
