import type { Standin } from '../../server/standin';
import { backend, signIn } from '../../test/backend';
import { NavigationService } from '../core/NavigationService';
import { BackendRefusal, NoAnswer } from '../core/request';
import { setUserInfo } from '../core/store';
import {
  MainApiClient as api,
  ask,
  baseData,
  dict,
  dms,
  dmsPages,
  EStatementClient,
  finance,
  mall,
  options,
  pages,
  StoreInspectionClient,
  submit,
  terminal,
} from './';

let standin: Standin;
beforeEach(async () => {
  standin = backend();
  await signIn(standin);
  setUserInfo({ shopMsid: 'a mall session' });
});
afterEach(() => jest.restoreAllMocks());

/** The fields of the last request. */
const lastFields = () => standin.calls.at(-1)?.fields;
/** Answers all requests with this. */
const answerWith = (answer: unknown, status = 200) =>
  jest.spyOn(standin, 'fetch').mockImplementation(async () => Response.json(answer, { status }));

describe('ask', () => {
  test('returns the payload, and adds the common fields that an endpoint declares', async () => {
    const regions = await ask(api.customer_getReginnd_GET, { pCode: 0 });
    expect(regions?.[0]?.name).toBeTruthy();
    expect(lastFields()).toEqual({ pCode: '0' });

    await ask(api.comm_dictnd_GET, { pid: 90800 });
    expect(lastFields()).toEqual({ pid: '90800', loginType: 'CS' });
  });

  test.each([
    [{ code: 0, data: { id: 1 } }, { id: 1 }],
    [{ code: '200', data: null }, undefined],
    [{ code: 0, data: [{ id: 1, labels: null, shop: { name: null } }] }, [{ id: 1, shop: {} }]],
    // With a code but without data, there is no payload.
    [{ code: 0, msg: '成功' }, undefined],
    [{ cartOrder: {} }, { cartOrder: {} }],
    [{ returnCode: '100', returnData: [] }, []],
    [{ success: true, returnCode: 7, returnData: 'id' }, 'id'],
    [{ returnData: { id: 1 } }, { id: 1 }],
    [{ success: true, returnMsg: '' }, undefined],
    [{ flag: 200, data: 1 }, 1],
    ['Y', 'Y'],
    [[], []],
  ])('returns the payload of %j', async (answer, payload) => {
    answerWith(answer);
    expect(await ask(api.getUserInfond_GET)).toEqual(payload);
  });

  test.each([
    [{ code: 1, msg: '库存不足' }, '库存不足'],
    [{ code: 1, msg: { field: 'qty' }, message: '请减少数量' }, '请减少数量'],
    [{ code: 1, data: '数量超过限制' }, '数量超过限制'],
    [{ code: 1, data: { errMsg: '支付已关闭' } }, '支付已关闭'],
    [{ code: 1 }, '系统异常'],
    [{ success: false, returnCode: 300, returnMsg: '请先签到' }, '请先签到'],
    [{ success: false, message: '未开户' }, '未开户'],
    [{ successful: 0, message: '门店已存在' }, '门店已存在'],
    [{ type: 'N', msg: '订单已发货，不能取消' }, '订单已发货，不能取消'],
    [{ type: 'error', text: '已确认过' }, '已确认过'],
    [{ ErrorCode: 500, msg: '工单不存在' }, '工单不存在'],
    [{ status: 'false', msg: '账号不存在' }, '账号不存在'],
    [{ flag: 500, msg: '对账单不存在' }, '对账单不存在'],
    [{ error: '额度不足' }, '额度不足'],
    [{ message: '登录已失效', data: null }, '登录已失效'],
  ])('throws the reason in %j, whatever the HTTP status is', async (answer, reason) => {
    answerWith(answer);
    const { app_nearStores_getPwxSessionIddo_GET: endpoint } = StoreInspectionClient;
    const error = await ask(endpoint).then(
      () => undefined,
      (error: Error) => error,
    );
    expect([error instanceof BackendRefusal, error?.message]).toEqual([true, reason]);
    if (!('code' in answer)) return;
    answerWith(answer, 400);
    await expect(ask(api.getUserInfond_GET)).rejects.toThrow(
      reason === '系统异常' ? '400' : reason,
    );
  });

  test.each([{}, '', '<!DOCTYPE html><p>请登录</p>'])(
    'throws NoAnswer when the answer is %j',
    async answer => {
      jest.spyOn(standin, 'fetch').mockImplementation(async () => {
        if (typeof answer === 'string') return new Response(answer);
        return Response.json(answer);
      });
      const { cart_updateQuantitynd_POST: change } = api;
      const error = await ask(change, { cartId: 1, quantity: 2 }).then(
        () => undefined,
        (error: Error) => error,
      );
      expect([error instanceof NoAnswer, error?.message]).toEqual([true, '系统异常']);
    },
  );

  test('accepts the answers that `ok` allows', async () => {
    answerWith({ successful: 1, code: 7 });
    const { custShop_queryShopListByCustnd_POST: stores } = api;
    expect(await ask(stores, {}, { ok: [0, '7'], pick: answer => answer.successful })).toBe(1);
    await expect(ask(stores, {}, { ok: ({ flag }) => flag })).rejects.toThrow('系统异常');
  });

  test('opens the sign-in page when the session has expired', async () => {
    jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
    standin.expire('demo');
    await expect(ask(api.comm_queryOrgnd_GET)).rejects.toThrow('请登录');
    expect(NavigationService.navigate).toHaveBeenCalledWith('Login');
  });
});

describe('relays', () => {
  test('dms: sends the dealer, and the user only to operations that need it', async () => {
    const stock = await dms('hasProductInventory', { productCodes: ['1'], account: 'agent' });
    expect(stock.data).toBeInstanceOf(Array);
    expect(lastFields()).toMatchObject({ account: 'agent', kdvCode: expect.any(String) });
    expect(lastFields()).not.toHaveProperty('userAccount');

    await baseData('outboundWarehouses', { orgId: '1101' });
    expect(lastFields()).toMatchObject({ type: 'ckck', orgId: '1101', userAccount: 'demo' });
  });

  test('dms: throws when the gateway refuses or sends an unreadable answer', async () => {
    standin.faults.add({ on: 'findBaseData', refuse: '没有权限' });
    await expect(baseData('agents')).rejects.toThrow('没有权限');
    standin.faults.add({ on: 'getListCompany', lost: 'request', instead: 502 });
    await expect(dms('getListCompany')).rejects.toThrow('服务器发生错误502');
    answerWith('{"code":');
    await expect(dms('getListCompany')).rejects.toThrow('系统异常');
  });

  test('dms: reads the reason of a refusal from the given path', async () => {
    answerWith({ code: 1, msg: '操作失败', message: '库存不足', data: { message: '该券已使用' } });
    const reasonOf = (reason?: string) =>
      dms('salesOrderBatchOut', { salesOrderIds: [1] }, { reason }).catch(({ message }) => message);
    expect(await reasonOf()).toBe('操作失败');
    expect(await reasonOf('message')).toBe('库存不足');
    expect(await reasonOf('data.message')).toBe('该券已使用');
    expect(await reasonOf('data.msg')).toBe('操作失败');
  });

  test('dms: with `silent`, returns an empty list for an empty answer', async () => {
    jest.spyOn(standin, 'fetch').mockImplementation(async () => new Response(''));
    const findProducts = (options?: { silent: boolean }) =>
      pages(dms('findProductListLikeCode', { page: { pageNo: 1, pageSize: 10 } }, options));
    expect(await findProducts({ silent: true })).toMatchObject({ list: [], totalPage: 1 });
    await expect(findProducts()).rejects.toThrow('系统异常');
  });

  test('dmsPages: throws when a filter has an undeclared term', async () => {
    const terms: Record<string, unknown> = { model: 'KFR', modle: '' };
    await expect(dmsPages('findInventoryCount', terms, 1)).rejects.toThrow(
      'findInventoryCount declares no field modle',
    );
  });

  test('submit: returns overdue statements, whatever the code of the answer is', async () => {
    const overdue = [{ sheetNo: 'S1' }];
    answerWith(JSON.stringify({ code: 1, data: { isExpeir: true, rsKcSheet: overdue } }));
    const transfer = { stockTrans: {}, staItem: [] };
    expect(await submit('wmrStockTransSave', transfer)).toMatchObject({ overdue });
    answerWith(JSON.stringify({ code: '1', msg: '数量不足', data: { isExpeir: true } }));
    await expect(submit('wmrStockTransSave', transfer)).rejects.toThrow('数量不足');
    // Forms show `data` to the user, so it must not be a record.
    answerWith(JSON.stringify({ code: 0, data: { isExpeir: true, rsKcSheet: [] } }));
    expect(await submit('wmrStockTransSave', transfer)).toEqual({ code: 0 });
  });

  test('terminal: throws for all three kinds of refusals', async () => {
    for (const answer of [{ code: 500 }, { success: false, returnCode: 1 }, { flag: 500 }]) {
      answerWith({ ...answer, msg: '不可以' });
      await expect(terminal('doListKcSheet')).rejects.toThrow('不可以');
    }
    answerWith({ flag: 200, result: [] });
    expect(await terminal('doListKcSheet')).toEqual({ flag: 200, result: [] });
  });

  test('mall, finance: send their sessions', async () => {
    answerWith({ code: 0 });
    await mall('velmoraApiWalletAmount');
    await finance(EStatementClient.rsRbAppSheet_queryAppProfit_POST, {});
    const [toMall, toFinance] = jest.mocked(standin.fetch).mock.calls.map(([request]) => request);
    expect(await toMall?.json()).toMatchObject({ msid: 'a mall session', restful: null });
    expect(await toFinance?.json()).toMatchObject({ unionId: 'a phone of the tests' });
  });
});

describe('pages', () => {
  test.each([
    [
      { list: [1], totalPages: 3 },
      { list: [1], totalPage: 3 },
    ],
    [{ data: { content: [1], totalPage: 0 } }, { list: [1], totalPage: 0 }],
    [{ data: { list: [1], totalCount: '12' } }, { list: [1], total: 12 }],
    [
      { data: [1], page: { totalPage: 2 } },
      { list: [1], totalPage: 2 },
    ],
    [{ returnData: { record: [1], totalCount: 4 } }, { list: [1], total: 4 }],
    [
      { orderHeaderList: [1], totalRows: 9 },
      { list: [1], total: 9 },
    ],
    [
      { rows: [1], total: 9 },
      { list: [1], total: 9 },
    ],
    [
      { data: null, total: null },
      { list: [], totalPage: 1 },
    ],
    [[1, 2], { list: [1, 2], totalPage: 1 }],
  ])('returns rows and count of %j', async (answer, page) => {
    answerWith(answer);
    expect(await pages(api.imSignnd_GET())).toMatchObject(page);
  });

  test('reads rows and count from the given paths, and throws refusals', async () => {
    answerWith({ preperList: [1], totalRows: 2, total: 5 });
    const paths = { list: 'preperList', total: 'total' };
    expect(await pages(api.custProblem_listnd_POST, {}, paths)).toMatchObject({
      list: [1],
      total: 5,
    });
    answerWith([1, 2]);
    expect(await pages(api.custProblem_listnd_POST, {}, { size: 2 })).toMatchObject({
      list: [1, 2],
      more: true,
    });
    answerWith({ list: [1, 2], totalPages: 3 });
    expect(await pages(api.custProblem_listnd_POST, {}, { unpaged: true })).toMatchObject({
      totalPage: 1,
    });
    answerWith([1, 2]);
    expect(await pages(api.custProblem_listnd_POST, {}, { size: 3 })).toMatchObject({
      list: [1, 2],
      more: false,
    });
    answerWith({ code: 1, msg: '查询范围过大' });
    await expect(pages(api.custProblem_listnd_POST, {})).rejects.toThrow('查询范围过大');
  });
});

describe('options', () => {
  const choices = [
    { key: 'A', name: '甲' },
    { key: 'B', name: '乙' },
  ];
  test.each([
    ['a record from code to name', { A: '甲', B: '乙' }],
    ['the same in an envelope', { code: 0, data: { A: '甲', B: '乙' } }],
    ['one record of many in a list', { code: '0', data: [{ A: '甲', B: '乙' }] }],
    ['records of one entry', { code: '0', data: [{ A: '甲' }, { B: '乙' }] }],
    [
      'codes with names',
      {
        list: [
          { code: 'A', name: '甲' },
          { code: 'B', name: '乙' },
        ],
      },
    ],
    [
      'ids with names',
      {
        data: [
          { id: 'A', name: '甲' },
          { id: 'B', name: '乙' },
        ],
      },
    ],
    [
      'keys with values',
      {
        data: [
          { key: 'A', value: '甲' },
          { key: 'B', value: '乙' },
        ],
      },
    ],
  ])('reads %s', async (_, answer) => {
    answerWith(answer);
    expect(await options(api.imSignnd_GET())).toMatchObject(choices);
  });

  test('puts "all" first, and reads the given fields', async () => {
    expect((await dict('houseTypes', { all: true }))[0]).toEqual({ key: '', name: '全部' });
    answerWith({ code: 0, shops: [{ cId: 'A', shop: '甲' }] });
    const shape = { from: 'shops', key: 'cId', name: 'shop', all: '所有门店' };
    expect(await options(api.imSignnd_GET, {}, shape)).toMatchObject([
      { key: '', name: '所有门店' },
      { key: 'A', name: '甲' },
    ]);
    answerWith({ code: 0, msg: '成功' });
    expect(await options(api.imSignnd_GET())).toEqual([]);
    answerWith({ success: true, returnData: null });
    expect(await options(api.imSignnd_GET())).toEqual([]);
  });
});

const declaredItem = { productCode: 1, borderedQty: 2 };
const remark = '';
const item = { ...declaredItem, remark };
const items: (typeof declaredItem | typeof item)[] = [declaredItem, item];

/** Never called: these lines test that mistakes don't compile. */
export const mistakes = () => [
  dms('cancelReturn', { documentNum: 1, message: remark }),
  // @ts-expect-error a required field is missing
  dms('cancelReturn', { documentNum: 1 }),
  // @ts-expect-error the field belongs to other operations
  dms('cancelReturn', { documentNum: 1, message: '', orderId: 1 }),
  // @ts-expect-error there is no such operation
  dms('cancelReturns', { documentNum: 1, message: '' }),
  // @ts-expect-error a term is misspelt
  dmsPages('findInventoryCount', { modle: 'KFR' }, 1),

  submit('createBatchRetailOrder', { status: '', salesOrder: { salesOrderItem: [declaredItem] } }),
  // @ts-expect-error a retail sale has no such field
  submit('createBatchRetailOrder', { status: '', salesOrder: { remark, salesOrderItem: [] } }),
  // @ts-expect-error its lines have no such field, which comes from a variable
  submit('createBatchRetailOrder', { status: '', salesOrder: { salesOrderItem: [item] } }),
  // @ts-expect-error only some of its lines have such a field
  submit('createBatchRetailOrder', { status: '', salesOrder: { salesOrderItem: items } }),

  // @ts-expect-error the field belongs to other services
  terminal('getContractInfoByContractNo', { contractNo: 1, sheetId: 1 }),
  // @ts-expect-error the service needs other parameters
  mall('velmoraApiArticleRead', { extra: { menuId: 1 } }),
];
