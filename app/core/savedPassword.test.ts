import { credentials } from '../platform/credentials';
import { savedPassword } from './savedPassword';

test('accounts that are signed in side by side keep a password each', async () => {
  const kept = new Map<string, string>();
  jest.spyOn(credentials, 'write').mockImplementation(async (key, secret) => {
    // A phone takes no other keys.
    expect(key).toMatch(/^[\w.-]+$/);
    kept.set(key, secret);
  });
  jest.spyOn(credentials, 'read').mockImplementation(async key => kept.get(key) ?? null);
  jest.spyOn(credentials, 'remove').mockImplementation(async key => void kept.delete(key));

  const [owner, clerk] = [{ userName: 'demo' }, { userName: '店员@demo' }];
  await savedPassword.write(owner, 'of the owner');
  await savedPassword.write(clerk, 'of the clerk');
  expect(await savedPassword.read(owner)).toBe('of the owner');
  await savedPassword.remove(owner);
  expect(await savedPassword.read(owner)).toBeNull();
  expect(await savedPassword.read(clerk)).toBe('of the clerk');
});
