import { backend, signIn } from '../../../../test/backend';
import { statementKinds } from './kinds';

test('statementKinds: tells an empty list from a refusal', async () => {
  const standin = backend();
  await signIn(standin);
  const listAfter = (answer: object) => {
    jest.spyOn(standin, 'fetch').mockImplementation(async () => Response.json(answer));
    return statementKinds.policy.list(1);
  };
  expect(await listAfter({ code: 0, msg: 'success', total: 0 })).toMatchObject({ list: [] });
  for (const refusal of [{ code: 500, rows: [], total: 0 }, { code: 0 }])
    await expect(listAfter({ ...refusal, msg: '对账服务繁忙' })).rejects.toThrow('对账服务繁忙');
});
