import { AppStorage } from './AppStorage';
import { backEnd, backgroundOptions } from './backEnd';
import { NavigationService } from './NavigationService';
import { onPushClicked } from './pushTarget';
import { NoAnswer } from './request/answers';
import { savedPassword } from './savedPassword';
import { session, setUserInfo, store } from './store';

const { systemModel, userModel } = store.getActions();
const savedSession = {
  account: { account: 'demo' },
  kdvCode: 'K1',
  ssoLoginToken: 'old token',
  unionid: 'phone',
  clientId: 'push',
};
const saveSession = (record: object | string) =>
  AppStorage.setStore('userModel', typeof record === 'string' ? record : JSON.stringify(record));
const signedIn = {
  sessionid: 'new',
  ssoLoginToken: 'new token',
  customer: { id: 1, kdvCode: 'K1' },
};

beforeEach(() => {
  setUserInfo({ account: undefined, clientId: '' });
  backEnd.appPingnd_POST = jest.fn().mockResolvedValue({});
  backEnd.appLoginnd_POST = jest.fn().mockResolvedValue(signedIn);
  systemModel.querySuccess({ preloading: true });
});
afterEach(() => jest.restoreAllMocks());

test('initLoad: keeps a saved session that is still valid', async () => {
  await saveSession(savedSession);
  await systemModel.initLoad();
  const fields = {
    account: 'demo',
    ssologintoken: 'old token',
    loginplant: 'app',
    mobileid: 'phone',
    cid: 'push',
  };
  expect(backEnd.appPingnd_POST).toHaveBeenCalledWith(
    fields,
    expect.objectContaining({ timeout: 10_000, keepsSession: true }),
  );
  expect(backEnd.appLoginnd_POST).not.toHaveBeenCalled();
  expect(store.getState().systemModel.preloading).toBe(false);
});

test('initLoad: signs in again with the saved password if the login has ended', async () => {
  await saveSession(savedSession);
  jest.spyOn(savedPassword, 'read').mockResolvedValue('sealed');
  backEnd.appPingnd_POST = jest.fn().mockRejectedValue(new Error('请登录'));
  await systemModel.initLoad();
  expect(backEnd.appLoginnd_POST).toHaveBeenCalledWith(
    expect.objectContaining({
      userName: 'demo',
      password: 'sealed',
      onlyBund: false,
      imgCodeId: 'phone',
    }),
    backgroundOptions,
  );
  expect(session()).toMatchObject({ ssoLoginToken: 'new token', kdvCode: 'K1' });
  expect(session().deviceinfo).toMatch(/^Android,/);
});

test('initLoad: keeps the session when the ping gets no answer', async () => {
  await saveSession(savedSession);
  backEnd.appPingnd_POST = jest.fn().mockRejectedValue(new NoAnswer());
  await systemModel.initLoad();
  expect(backEnd.appLoginnd_POST).not.toHaveBeenCalled();
  expect(session().ssoLoginToken).toBe('old token');
});

test('initLoad: keeps a push id that arrives while the session is loading', async () => {
  await saveSession({ ...savedSession, firstNotification: false });
  const restored = userModel.initLoad();
  setUserInfo({ clientId: 'new push' });
  await restored;
  expect(session()).toMatchObject({ kdvCode: 'K1', clientId: 'new push', firstNotification: true });
});

test.each([
  ['no saved session', ''],
  ['an unreadable session', '{"account":'],
  ['a session after signing out', { kdvCode: 'K1' }],
])('initLoad: with %s, sends no request', async (_, record) => {
  await saveSession(record);
  await systemModel.initLoad();
  expect(backEnd.appPingnd_POST).not.toHaveBeenCalled();
  expect(store.getState().systemModel.preloading).toBe(false);
});

test('userModel: ignores a saved session without a dealer, and saves each change', async () => {
  await saveSession({ ...savedSession, kdvCode: '', cartNum: 9 });
  await userModel.initLoad();
  expect(session().cartNum).not.toBe(9);
  setUserInfo({ cartNum: 3, zyPartInfo: [], fxPartInfo: [1] });
  expect(session().userType).toBe('1');
  expect(JSON.parse(await AppStorage.getStore('userModel'))).toMatchObject({ cartNum: 3 });
});

describe('onPushClicked', () => {
  const about = { type: 'T', oneId: 101007, oneName: '通知', twoName: '价格', type2: 3 };
  const toDo = { isRead: false, code: 101007, name: '通知', title: '价格', type: '' };

  test('waits for the home tab while the app starts', async () => {
    const open = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
    setUserInfo({ firstNotification: true });
    await onPushClicked(JSON.stringify(about));
    expect(open).not.toHaveBeenCalled();
    expect(await AppStorage.getStore('navigateObj')).toEqual(about);
  });

  test.each([
    [about, 'NotificationList', toDo],
    [{ ...about, type: undefined }, 'ToDoList', toDo],
    [
      { ...about, userId: 5, id: 6, status: 'A', statusStr: '跟进中' },
      'SalesOpportunityDetail',
      { id: 6, userId: 5, status: { key: 'A', name: '跟进中' } },
    ],
  ])('opens the right page: %j, %s', async (payload, route, params) => {
    const open = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
    setUserInfo({ firstNotification: false });
    await onPushClicked(JSON.stringify(payload));
    await onPushClicked('no record');
    expect(open.mock.calls).toEqual([[route, { ...params, clicked: expect.any(Number) }]]);
  });
});
