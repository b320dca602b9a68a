import { confirm, notice } from '../core/popups/dialogs';
import type { PermissionResult } from '../platform/permissionResult';
import { permissions } from '../platform/permissions';
import { allow, Permissions } from './permission';

jest.mock('../platform/permissions', () => ({
  permissions: { check: jest.fn(), request: jest.fn(), openSettings: jest.fn() },
}));
jest.mock('../core/popups/dialogs', () => ({ confirm: jest.fn(), notice: jest.fn() }));

const { check, request, openSettings } = jest.mocked(permissions);
const asked = jest.mocked(confirm);

function phone(before: PermissionResult, after: PermissionResult = before) {
  check.mockResolvedValue(before);
  request.mockResolvedValue(after);
}

beforeEach(() => {
  jest.resetAllMocks();
});

test.each<[PermissionResult, PermissionResult, string, PermissionResult | undefined]>([
  ['unavailable', 'granted', '您的设备不支持相机', undefined],
  ['denied', 'denied', '您未同意使用相机,请重试', 'denied'],
  // Blocked in this very dialog: the way to the settings comes with the next try.
  ['denied', 'blocked', '您未同意使用相机,请重试', 'denied'],
  ['blocked', 'denied', '您未同意使用相机,请重试', undefined],
  ['blocked', 'blocked', '相机服务未开启, 是否马上设置', 'blocked'],
])('a camera that is %s, and then %s, refuses with "%s"', async (before, after, message, code) => {
  phone(before, after);
  await expect(Permissions.CAMERA()).rejects.toMatchObject({ message, code });
});

test('what is granted is not asked for again', async () => {
  phone('granted');
  await Permissions.PHOTO_LIBRARY();
  expect(request).not.toHaveBeenCalled();
});

test('the reason comes first, and a no to it asks the phone nothing', async () => {
  phone('denied', 'granted');
  asked.mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  expect(await allow('CAMERA', '用于拍照')).toBe(false);
  expect(request).not.toHaveBeenCalled();
  expect(await allow('CAMERA', '用于拍照')).toBe(true);
  expect(asked).toHaveBeenCalledWith({ title: '权限使用说明', content: '用于拍照' });
});

test('a lasting refusal leads to the settings, or to what the screen does instead', async () => {
  phone('blocked');
  const onCancel = jest.fn();
  asked.mockResolvedValueOnce(true).mockResolvedValueOnce(false);
  expect(await allow('CAMERA', undefined, { onCancel })).toBe(false);
  expect(openSettings).toHaveBeenCalledTimes(1);
  expect(onCancel).not.toHaveBeenCalled();
  await allow('CAMERA', undefined, { onCancel });
  expect(openSettings).toHaveBeenCalledTimes(1);
  expect(onCancel).toHaveBeenCalledTimes(1);
});

test('a passing refusal is told only where the screen wants it', async () => {
  phone('denied');
  await allow('CAMERA');
  expect(notice).not.toHaveBeenCalled();
  await allow('CAMERA', undefined, { tells: true });
  expect(notice).toHaveBeenCalledWith(
    expect.objectContaining({ content: '您未同意使用相机,请重试' }),
  );
});
