import axios from 'axios';
import { backend, signIn } from '../../test/backend';
import { session, setUserInfo } from '../core/store';
import { ShopMallSession } from './ShopMallSession';

test('queryCustShopAccountList: returns no shops if the answer has none, but throws after a refusal or a web page', async () => {
  const answerWith = (data: unknown) => jest.spyOn(axios, 'post').mockResolvedValueOnce({ data });
  answerWith({});
  expect(await ShopMallSession.queryCustShopAccountList(501)).toEqual({ data: [] });
  answerWith('<html>');
  await expect(ShopMallSession.queryCustShopAccountList(501)).rejects.toThrow('系统异常');
  answerWith({ code: 1, message: '系统繁忙' });
  await expect(ShopMallSession.queryCustShopAccountList(501)).rejects.toThrow('系统繁忙');
});

test('adminLoginShop: keeps the current session when the login is refused', async () => {
  await signIn(backend());
  const currentShop = { shopMsid: 'm-1', shopKdvId: 'S700101' };
  setUserInfo(currentShop);
  const otherShop = { id: 1, kdvId: 'S1', kdvCustomerId: 501, isOpenAccountSuccess: '1' };
  await expect(ShopMallSession.adminLoginShop(otherShop)).rejects.toThrow('该门店未开通商城账号');
  expect(session()).toMatchObject(currentShop);
});

test.each([
  ['has signed out', { account: undefined }],
  ['has chosen another shop', { shopKdvId: 'S700202' }],
])('adminLoginShop: a late answer changes nothing if the user %s', async (_, changes) => {
  await signIn(backend(), 'agent');
  setUserInfo({ shopMsid: '', shopKdvId: '' });
  const login = ShopMallSession.adminLoginShop({ kdvCustomerId: 502, kdvId: 'S700201' });
  setUserInfo(changes);
  await expect(login).rejects.toMatchObject({ shownAs: 'silent' });
  expect(session().shopMsid).toBe('');
});
