import { act, screen } from '@testing-library/react-native';
import { openScreen } from '../../../test/openScreen';
import { onAppState } from '../../platform/appState';
import { permissions } from '../../platform/permissions';
import PrivacySettings from './PrivacySettings';

jest.mock('../../platform/appState', () => ({ onAppState: jest.fn(() => () => {}) }));
jest.mock('../../platform/permissions', () => ({
  permissions: { check: jest.fn(), request: jest.fn() },
}));
const { check, request } = jest.mocked(permissions);

test('PrivacySettings: requests permissions once, and later only reads them', async () => {
  check.mockResolvedValue('denied');
  request.mockImplementation(async name => (name === 'CAMERA' ? 'granted' : 'denied'));
  await openScreen(PrivacySettings);
  await screen.findByText('已开启');
  expect(request.mock.calls).toEqual([['LOCATION_WHEN_IN_USE'], ['CAMERA'], ['PHOTO_LIBRARY']]);

  // Back from the phone's settings, where everything was allowed.
  check.mockResolvedValue('granted');
  await act(async () => {
    for (const [notifyListener] of jest.mocked(onAppState).mock.calls) notifyListener('active');
  });
  expect(screen.getAllByText('已开启')).toHaveLength(3);
  expect(request).toHaveBeenCalledTimes(3);
});
