/*
 * Calls endpoint functions of the clients against a `fetch` that never reaches a network, and
 * checks the requests that axios builds from them. Before each test the stub is put into axios'
 * defaults and `requests` is emptied; a call then runs the real path from field checks through
 * encoding to the stub, which records a `Request` and answers with code 0. The tests read
 * `requests` afterwards, so they must await their calls first. The list at the end is checked by
 * the compiler alone.
 */
import axios from 'axios';
import { setUserInfo } from '../core/store';
import {
  MainApiClient as api,
  DmsGatewayClient,
  EStatementClient,
  PolicyRebateClient,
  StoreInspectionClient,
} from './';

/**
 * Read while the module loads, before `beforeEach` replaces them, so that `afterEach` can put the
 * real values back.
 */
const { adapter, env } = axios.defaults;
/**
 * Shared by the stub and the tests. It is emptied in place because `respond` and the tests hold
 * this same array.
 */
const requests: Request[] = [];

beforeEach(() => {
  setUserInfo({ LoginTime: Date.now() });
  requests.length = 0;
  // Wrapping the arguments in a `Request` gives the tests the final address, headers and body,
  // whichever form axios passes them in.
  const respond = async (input: RequestInfo | URL, init?: RequestInit) => {
    requests.push(new Request(input, init));
    // A new response for each call, because the body of a response can be read just once.
    return Response.json({ code: 0 });
  };
  // The `fetch` adapter takes its function from `env.fetch`. The spread keeps the other entries of
  // `env`, such as the `FormData` class that multipart bodies need.
  Object.assign(axios.defaults, { adapter: 'fetch', env: { ...env, fetch: respond } });
});
afterEach(() => {
  Object.assign(axios.defaults, { adapter, env });
});

test('endpoints: are named after their path and method', () => {
  const functions = [
    ...Object.entries(api),
    ...Object.entries(DmsGatewayClient),
    ...Object.entries(EStatementClient),
    ...Object.entries(PolicyRebateClient),
    ...Object.entries(StoreInspectionClient),
  ];
  // `template` can be taken off its function because it is a closure and doesn't use `this`.
  // Calling it builds the template but sends nothing.
  const expectedNames = functions.map(([name, { template }]) => {
    const { path, method } = template();
    // '/defectiveProduct/cancelDefective/{code}.nd' with GET becomes
    // 'defectiveProduct_cancelDefective_codend_GET'. A double slash in a path leaves two
    // underscores in the name.
    const rule = path
      .slice(1)
      .replaceAll('/', '_')
      .replace(/[.?={}-]/g, '');
    return [name, `${rule}_${method}`];
  });
  // Comparing the mismatches with an empty list makes a failure show all wrong names at once, each
  // beside the expected one.
  expect(expectedNames.filter(([name, rule]) => name !== rule)).toEqual([]);
});

const form = 'application/x-www-form-urlencoded';
const kdv = 'http://portal.test/kdvapi';

// Each row has a title, a call and the expected request. The call is wrapped in a function because
// the table is built before `beforeEach` has installed the stub. The form row passes its fields in
// another order than it expects them, since the declaration sets the order. A null is left out of
// an address but kept in JSON.
test.each([
  [
    'query fields, encoded',
    () => api.comm_dictnd_GET({ pid: 90800, type: '空 &', loginType: null }),
    { url: `${kdv}/comm/dict.nd?pid=90800&type=%E7%A9%BA%20%26`, body: '' },
  ],
  [
    'a form, encoded once',
    () => api.loginnd_POST({ 'onlyBund ': true, password: 'a+b==&', userName: '青岛' }),
    {
      url: `${kdv}/login.nd`,
      type: form,
      body: 'userName=%E9%9D%92%E5%B2%9B&password=a%2Bb%3D%3D%26&onlyBund%20=true',
    },
  ],
  [
    'JSON, with nulls and nested records',
    () => DmsGatewayClient.wechatEntrance_entrancedo_POST({ method: 'x', terms: { model: null } }),
    {
      url: 'http://portal.test/dmsapi/wechatEntrance/entrance.do?method=x',
      type: 'application/json',
      body: '{"terms":{"model":null}}',
    },
  ],
  [
    'a list as the body, even an empty one',
    () => api.distributeBoothReport_findOfficeManagernd_POST({ array: [] }),
    {
      url: `${kdv}/distributeBoothReport/findOfficeManager.nd`,
      type: 'application/json',
      body: '[]',
    },
  ],
  [
    'parameters as parts of the path',
    () => api.defectiveProduct_cancelDefective_codend_GET({ code: 'R/1', isNewRequest: true }),
    { url: `${kdv}/defectiveProduct/cancelDefective/R%2F1.nd?isNewRequest=true`, body: '' },
  ],
  [
    'a query fixed in the path',
    () => api.comm_querySalesShopInfoListndexclusiveShop1_GET(),
    { url: `${kdv}/comm/querySalesShopInfoList.nd?exclusiveShop=1`, body: '' },
  ],
  [
    'a double slash, and a POST that has its fields in the address',
    () => api.IntentionCust__getTownnd_POST({ districtId: 3 }),
    { url: `${kdv}/IntentionCust//getTown.nd?districtId=3`, body: '' },
  ],
  [
    'all fields that a relay gets',
    () => api.pwx_pwxApind_POST({ serviceCode: 'recognizeDuplicateCheck', doorImg1: 7 }),
    {
      url: `${kdv}/pwx/pwxApi.nd`,
      type: 'application/json',
      body: '{"serviceCode":"recognizeDuplicateCheck","doorImg1":7}',
    },
  ],
  [
    'a text from the caller, if no fields are declared',
    () => api.customer_editEnterpriseUsernd_POST({ data: 'npassword=a%2Bb' }),
    { url: `${kdv}/customer/editEnterpriseUser.nd`, type: form, body: 'npassword=a%2Bb' },
  ],
])('endpoints: send %s', async (_, call, expected) => {
  await call();
  const [request] = requests as [Request];
  const body = await request.text();
  // Without a body this is '' and the spread below adds no `type`, so rows with an empty body
  // needn't name one.
  const type = body && request.headers.get('content-type');
  expect({ url: request.url, body, ...(type && { type }) }).toEqual(expected);
});

test('endpoints: send files as multipart forms if the header says so', async () => {
  const headers = { 'Content-Type': 'multipart/form-data' };
  await api.comm_methoduploadFilend_POST({ file1: new Blob(['picture']) }, { headers });
  const [request] = requests as [Request];
  // The caller's header has no boundary. It must be added on the way, or the receiver couldn't
  // split the parts.
  expect(request.headers.get('content-type')).toMatch('multipart/form-data; boundary=');
  // `.` doesn't match line breaks, and a part's headers are separated from its content by some,
  // hence `\s`.
  expect(await request.text()).toMatch(/name="file1"(.|\s)+picture/);
});

test('endpoints: throw when fields are missing or undeclared, and send nothing', async () => {
  // The cast drops the types of the fields, so that calls compile which the declarations forbid.
  // If an endpoint is renamed, `?.` yields undefined and `rejects` fails.
  const untyped = api as unknown as Record<string, (fields: object) => Promise<unknown>>;
  await expect(
    untyped.purchaseStatement_findPurchaseReportnd_GET?.({ orgId: null }),
  ).rejects.toThrow('错误信息：缺少必须字段 materialGroupId,queryStartTime,queryEndTime');
  // A missing path parameter has a message of its own, unlike missing fields of the query or body.
  await expect(untyped.delayMsgTask_userActiveSendShortMsg_userIdnd_POST?.({})).rejects.toThrow(
    '路径参数 userId 不能为空',
  );
  // A missing list is an error, whereas an empty one is sent as '[]'.
  await expect(untyped.distributeBoothReport_findOfficeManagernd_POST?.({})).rejects.toThrow(
    '错误信息：缺少必须字段 array',
  );
  await expect(untyped.comm_dictnd_GET?.({ pid: 1, level: 4 })).rejects.toThrow(
    '/comm/dict.nd declares no field level',
  );
  // Stands last so that it covers all four calls above.
  expect(requests).toEqual([]);
});

test('endpoints: merge equal simultaneous requests, unless they change something', async () => {
  const ask = () => api.comm_queryOrgnd_GET({ loginType: 'CS' });
  // The first two calls have the same path and fields and share one request; the third has other
  // fields. That makes 2.
  await Promise.all([ask(), ask(), api.comm_queryOrgnd_GET({ type: 1 })]);
  expect(requests).toHaveLength(2);
  // The earlier `ask` has been answered, so this one is sent again, and POSTs are never merged: 2
  // + 1 + 2 = 5.
  await Promise.all([ask(), api.logoutnd_POST(), api.logoutnd_POST()]);
  expect(requests).toHaveLength(5);
  // A GET that changes data, so it has to be declared with `act`; with `get`, the second purchase
  // would vanish into the first and the count would stay at 6 instead of 7.
  const buy = () =>
    api.cart_addToCartNewnd_GET({ orgId: 1, productId: 2, num: 1, loginType: 'CS' });
  await Promise.all([buy(), buy()]);
  expect(requests).toHaveLength(7);
});

/** Never called: these lines test that mistakes don't compile. */
export const mistakes = () => [
  // @ts-expect-error a required field is missing
  api.comm_sysconfignd_GET({}),
  // @ts-expect-error a field is misspelt
  api.comm_sysconfignd_GET({ key: 'x', logintype: 'CS' }),
  // @ts-expect-error a path parameter is missing
  api.engineering_checkIsOneProject_id_orgIdnd_GET({ id: 1 }),
  // @ts-expect-error a record does not fit into an address
  api.comm_dictnd_GET({ pid: {} }),
  // @ts-expect-error nothing is declared, so these would be options
  api.imSignnd_GET({ loginType: 'CS' }),
  // @ts-expect-error there is no such endpoint
  api.comm_dicttnd_GET,
];
