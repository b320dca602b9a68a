/*
 * Checks what the follow-up form sends besides the talk itself: the opportunity's status and
 * products, and the customer's labels. The request replaces these, so the tests make sure that
 * untouched data goes out again, and that a status is overwritten only if the user has changed it.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { press, type } from '../../../test/gestures';
import { openScreen } from '../../../test/openScreen';
import FillFollowRecord from './FillFollowRecord';

const params = { id: 77, userId: 7 };

test('FillFollowRecord: changes the status, and keeps products and labels', async () => {
  const { standin } = await openScreen(FillFollowRecord, {
    params: { ...params, status: { key: '3', name: '跟进中' } },
    // The record's status is "2", unlike the "3" in the parameters. The form has to show the
    // record's, 流失.
    before({ world, faults }) {
      const [opportunity] = world.opportunities;
      const user = world.potentialUsers.find(({ id }) => id === opportunity?.userId);
      Object.assign(user ?? {}, { id: 7, labelList: [5007818] });
      Object.assign(opportunity ?? {}, { id: 77, userId: 7, status: '2' });
      faults.add({ on: 'getUser', times: 1, refuse: '系统繁忙' });
    },
  });
  // The form doesn't open without the customer's labels, because it would delete them.
  await screen.findByText('点击重试');
  // The fault applies only once, so the second attempt to load succeeds.
  await press('点击重试');
  await screen.findByText('流失');
  await press('流失');
  await press('成交');
  // A planned way of contact without a time is refused. Once it is emptied again, the plan counts
  // as not made, and its fields go out as null.
  await type('计划跟进方式', '到店');
  await press('确认提交');
  await screen.findByText('请选择跟进时间');
  await type('计划跟进方式', '');
  await press('确认提交');
  await waitFor(() => expect(standin.sent('shopPotentialVisit/update')).toHaveLength(1));
  const { fields } = standin.sent('shopPotentialVisit/update')[0] ?? {};
  expect(fields).toMatchObject({
    id: 77,
    visitType: '2',
    finish: '1',
    pictureId: '',
    finishVisitWayName: '电话',
    finishVisitResult: null,
    visitDateNew: null,
    visitWayNameNew: null,
    visitResultNew: null,
    userLables: [{ labelId: 5007818, labelName: '换新', userType: '' }],
    shopPotential: { status: '1' },
  });
  // The product was loaded with the opportunity, so it must go out with an id.
  expect(fields?.shopPotential.detailList[0]).toMatchObject({ id: expect.anything() });
  expect(standin.world.opportunities.find(({ id }) => id === 77)?.status).toBe('1');
});

test('FillFollowRecord: keeps a status that a colleague has set meanwhile', async () => {
  const { standin } = await openScreen(FillFollowRecord, {
    params,
    before({ world }) {
      Object.assign(world.opportunities[0] ?? {}, { id: 77, userId: 7, status: '3' });
      Object.assign(world.potentialUsers[0] ?? {}, { id: 7 });
    },
  });
  await screen.findByText('继续');
  // The status changes after the form has loaded "3". As the user leaves the field alone, the form
  // reads the opportunity again on sending, and passes on "1" instead of its own outdated "3".
  const opportunity = standin.world.opportunities.find(({ id }) => id === 77);
  Object.assign(opportunity ?? {}, { status: '1' });
  await press('确认提交');
  await waitFor(() => expect(standin.sent('shopPotentialVisit/update')).toHaveLength(1));
  expect(standin.sent('shopPotentialVisit/update')[0]?.fields.shopPotential.status).toBe('1');
  expect(opportunity?.status).toBe('1');
});
