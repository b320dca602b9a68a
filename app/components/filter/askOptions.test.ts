import { backend, signIn } from '../../../test/backend';
import { askOptions } from './askOptions';
import { optionsIn } from './linkedFields';

test('askOptions: loads options from the endpoint that a field names', async () => {
  await signIn(backend());
  const organisations = { type: 'kdv', url: 'comm_queryOrgnd_GET', resType: 3 } as const;
  const options = optionsIn(await askOptions(organisations, { loginType: 'CS' }), organisations);
  expect(options[0]).toEqual({ key: expect.anything(), name: expect.stringMatching(/./) });
  await expect(askOptions({ type: 'kdv', url: 'nowhere' }, {})).rejects.toThrow('加载失败');
});
