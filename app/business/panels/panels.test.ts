import { setUserInfo } from '../../core/store';
import { messageKinds, pagesOf } from './messages';
import { pendingOf } from './pending';

test('pagesOf: puts three messages on each page', () => {
  expect(pagesOf([1, 2, 3, 4, 5, 6, 7]).map(({ length }) => length)).toEqual([3, 3, 1]);
  expect(pagesOf([])).toEqual([]);
});

test('messageKinds: a notice opens the list of its group, which only has a title for group 101007', () => {
  const read = (row: object) => messageKinds[2]?.read({ title: 'T', groupName: '通知', ...row });
  const group = { isRead: false, name: '通知' };
  expect(
    read({ groupId: 101007, title2: '巡检', type2: '3', createdDate: '2024-03-05 09:00:00' }),
  ).toEqual({
    title: 'T',
    day: '2024-03-05',
    route: 'NotificationList',
    params: { ...group, code: 101007, title: '巡检', type: '' },
  });
  expect(read({ groupId: '101001', title2: '巡检', type2: 2 })?.params).toEqual({
    ...group,
    code: '101001',
    title: '',
    type: 2,
  });
});

describe('pendingOf', () => {
  const menu = (url: string) => ({ list: [{ id: 1, level: 0, subMenuList: [{ id: 2, url }] }] });
  const names = (type?: string) =>
    pendingOf({ modules: { ddsh: 3, cgrk: '1' } }, type).map(({ name }) => name);

  test('returns all tasks for main accounts, without counts that are still loading', () => {
    setUserInfo({ controlMenu: '' });
    expect(
      pendingOf({ modules: { ddsh: 3, cgrk: '1' } }, 'main').map(({ count }) => count),
    ).toEqual([3, 0, 1, 0, 0, undefined, undefined, undefined, undefined]);
  });

  test('returns only messages and the tasks of their menu for sub-accounts', () => {
    setUserInfo({ controlMenu: '' });
    expect(names('sub')).toEqual(['公告', '待办', '通知']);
    setUserInfo({ controlMenu: menu('NewChannelProReturn?type=home') });
    expect(names('sub')).toEqual(['退货待入库', '公告', '待办', '通知']);
    expect(pendingOf({}, 'sub')[0]).toMatchObject({
      route: 'NewChannelProReturn',
      params: { type: 'home' },
    });
    setUserInfo({ controlMenu: menu('Orderreview') });
    expect(pendingOf({}, 'sub')[0]?.params).toEqual({ type: null });
  });
});
