import { backend, signIn } from '../../../test/backend';
import { askOptions } from './askOptions';
import { optionsIn } from './linked';

test('a field names the endpoint that knows its options', async () => {
  await signIn(backend());
  const organisations = { type: 'kdv', url: 'comm_queryOrgnd_GET', resType: 3 } as const;
  const found = optionsIn(await askOptions(organisations, { loginType: 'CS' }), organisations);
  expect(found[0]).toEqual({ key: expect.anything(), name: expect.stringMatching(/./) });
  await expect(askOptions({ type: 'kdv', url: 'nowhere' }, {})).rejects.toThrow('加载失败');
});
