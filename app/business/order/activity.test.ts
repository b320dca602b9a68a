import type { ActivityLine } from '../../api/records/activities';
import { activityOrderPage } from './activity';

test('activityOrderPage: returns the order page of the maker or of an agent', () => {
  const line = (id: number, changes: Partial<ActivityLine> = {}) =>
    ({ id, buyQty: 3, billPrice: 19.99, fwOrgId: 101, matklId: 201, ...changes }) as ActivityLine;
  const activityList = [line(7, { fwOrgName: '青岛', activityId: 60 }), line(8, { buyQty: 1 })];
  const dealer = { kdvCode: 'K1', code: 'HD1' };
  expect(activityOrderPage({ activityList, isFenXiao: 'N' }, dealer)).toEqual({
    route: 'MySnapUpOrder',
    params: { userActId: '7,8' },
  });
  const agents = { activityList, isFenXiao: 'Y', agentName: 'A9-宏远' };
  expect(activityOrderPage(agents, dealer)).toMatchObject({
    route: 'FxOrder',
    params: {
      classname: '宏远-青岛',
      orgAndGroup: '101-201',
      kdvCode: 'K1',
      userActivityCode: 'HD1',
      cartDTOs: [{ agentCode: 'A9', quantity: 3, amount: 59.97 }, { amount: 19.99 }],
    },
  });
});
