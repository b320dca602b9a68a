import { settings } from './settings';

test.each([
  ['test', true, 'http://localhost/kdvapi/cloud-shop'],
  ['release', false, ''],
])('HostConfig: the default cloud shop of a %s build for browsers', (_, dev, site) => {
  settings.dev = dev;
  jest.isolateModules(() => {
    jest.doMock('./settings', () => ({ settings }));
    expect(require('./HostConfig').HostConfig.cloudShop).toBe(site);
  });
});
