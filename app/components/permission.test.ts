import { confirm, notice } from '../core/popups/dialogs';
import type { PermissionResult } from '../platform/permissionResult';
import { permissions } from '../platform/permissions';
import { allow, Permissions } from './permission';

jest.mock('../platform/permissions', () => ({
  permissions: { check: jest.fn(), request: jest.fn(), openSettings: jest.fn() },
}));
jest.mock('../core/popups/dialogs', () => ({ confirm: jest.fn(), notice: jest.fn() }));

const { check, request, openSettings } = jest.mocked(permissions);
const confirmed = jest.mocked(confirm);

function setStatus(before: PermissionResult, after: PermissionResult = before) {
  check.mockResolvedValue(before);
  request.mockResolvedValue(after);
}

beforeEach(() => {
  jest.resetAllMocks();
});

test.each<[PermissionResult, PermissionResult, string, PermissionResult | undefined]>([
  ['unavailable', 'granted', '您的设备不支持相机', undefined],
  ['denied', 'denied', '您未同意使用相机,请重试', 'denied'],
  // Blocked in this dialog: the settings are offered at the next request.
  ['denied', 'blocked', '您未同意使用相机,请重试', 'denied'],
  ['blocked', 'denied', '您未同意使用相机,请重试', undefined],
  ['blocked', 'blocked', '相机服务未开启, 是否马上设置', 'blocked'],
])(
  'Permissions: a camera that is %s before the request, and %s after it, rejects with "%s"',
  async (before, after, message, code) => {
    setStatus(before, after);
    await expect(Permissions.CAMERA()).rejects.toMatchObject({ message, code });
  },
);

test("Permissions: don't request what is granted already", async () => {
  setStatus('granted');
  await Permissions.PHOTO_LIBRARY();
  expect(request).not.toHaveBeenCalled();
});

test('allow: shows the reason first, and requests nothing if the user declines', async () => {
  setStatus('denied', 'granted');
  confirmed.mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  expect(await allow('CAMERA', '用于拍照')).toBe(false);
  expect(request).not.toHaveBeenCalled();
  expect(await allow('CAMERA', '用于拍照')).toBe(true);
  expect(confirmed).toHaveBeenCalledWith({ title: '权限使用说明', content: '用于拍照' });
});

test('allow: offers the settings when the permission is blocked', async () => {
  setStatus('blocked');
  const onCancel = jest.fn();
  confirmed.mockResolvedValueOnce(true).mockResolvedValueOnce(false);
  expect(await allow('CAMERA', undefined, { onCancel })).toBe(false);
  expect(openSettings).toHaveBeenCalledTimes(1);
  expect(onCancel).not.toHaveBeenCalled();
  await allow('CAMERA', undefined, { onCancel });
  expect(openSettings).toHaveBeenCalledTimes(1);
  expect(onCancel).toHaveBeenCalledTimes(1);
});

test('allow: shows a message after a refusal only with `showsRefusal`', async () => {
  setStatus('denied');
  await allow('CAMERA');
  expect(notice).not.toHaveBeenCalled();
  await allow('CAMERA', undefined, { showsRefusal: true });
  expect(notice).toHaveBeenCalledWith(
    expect.objectContaining({ content: '您未同意使用相机,请重试' }),
  );
});
