import { credentials } from '../platform/credentials';
import { savedPassword } from './savedPassword';

test('savedPassword: stores one password for each account', async () => {
  const stored = new Map<string, string>();
  jest.spyOn(credentials, 'write').mockImplementation(async (key, secret) => {
    // Phones accept no other keys.
    expect(key).toMatch(/^[\w.-]+$/);
    stored.set(key, secret);
  });
  jest.spyOn(credentials, 'read').mockImplementation(async key => stored.get(key) ?? null);
  jest.spyOn(credentials, 'remove').mockImplementation(async key => void stored.delete(key));

  const [owner, clerk] = [{ userName: 'demo' }, { userName: '店员@demo' }];
  await savedPassword.write(owner, 'of the owner');
  await savedPassword.write(clerk, 'of the clerk');
  expect(await savedPassword.read(owner)).toBe('of the owner');
  await savedPassword.remove(owner);
  expect(await savedPassword.read(owner)).toBeNull();
  expect(await savedPassword.read(clerk)).toBe('of the clerk');
});
