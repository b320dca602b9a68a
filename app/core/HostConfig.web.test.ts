import { settings } from './settings';

test.each([
  ['test', true, 'http://localhost/kdvapi/cloud-shop'],
  ['release', false, ''],
])("HostConfig: only test builds fall back to the stand-in's sites (%s)", (_, dev, site) => {
  settings.dev = dev;
  jest.isolateModules(() => {
    jest.doMock('./settings', () => ({ settings }));
    expect(require('./HostConfig').HostConfig.cloudShop).toBe(site);
  });
});
