import { menuOf } from '../../../server/standin/world/menus';
import { iconNamed } from './';

test('iconNamed: finds an icon for every entry of the menu', () => {
  const menu = menuOf({ type: 'main' } as Parameters<typeof menuOf>[0]);
  const entries = menu.flatMap(section => section.subMenuList);
  const leaves = entries.flatMap(entry => (entry.subMenuList.length ? entry.subMenuList : entry));
  expect(leaves.length).toBeGreaterThan(60);
  expect(leaves.filter(entry => !iconNamed(entry.menuCode))).toEqual([]);
});
