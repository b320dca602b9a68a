import { itemStatus } from './StockItems';

test.each([
  [{ invStatus: '正品', invStatusTypeName: '无补差' }, false, '正品/无补差'],
  [{ invStatusTypeName: '无补差' }, false, '无补差'],
  [{ invStatusName: '正品', alertInvStatusName: '样机' }, true, '正品 -> 样机'],
  [{ invStatusName: '正品', alertInvStatusName: '样机' }, false, '正品'],
  [
    { invStatusName: '正品', alertInvStatusName: '样机', alertInvStatusTypeName: '价格补差' },
    true,
    '正品 -> 样机/价格补差',
  ],
  [{}, true, ''],
])('itemStatus: for %j, regraded: %s, returns "%s"', (item, isRegraded, text) => {
  expect(itemStatus(item, isRegraded)).toBe(text);
});
