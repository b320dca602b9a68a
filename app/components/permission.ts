import { isAndroid } from '../core/PlatformFlags';
import { confirm, notice } from '../core/popups/dialogs';
import { type PermissionResult, RESULTS } from '../platform/permissionResult';
import { type PermissionName, permissions } from '../platform/permissions';

const names: Record<PermissionName, string> = {
  CAMERA: '相机',
  PHOTO_LIBRARY: '相册',
  WRITE_EXTERNAL_STORAGE: '存储器',
  READ_PHONE_STATE: '存储器',
  LOCATION_WHEN_IN_USE: '定位',
  LOCATION_ALWAYS: '后台定位',
  MICROPHONE: '录音',
};

/** The message is for users. With the code "blocked", only the system settings help. */
class PermissionDenied extends Error {
  constructor(
    message: string,
    readonly code?: PermissionResult,
  ) {
    super(message);
  }
}

async function base(permission: PermissionName, name = names[permission]): Promise<void> {
  const oldStatus = await permissions.check(permission);
  if (oldStatus === RESULTS.GRANTED) return;
  const newStatus =
    oldStatus === RESULTS.UNAVAILABLE ? oldStatus : await permissions.request(permission);
  if (newStatus === RESULTS.GRANTED) return;
  // Users who have just refused aren't sent to the settings.
  if (oldStatus === RESULTS.DENIED || newStatus === RESULTS.DENIED) {
    const code = oldStatus === RESULTS.DENIED ? RESULTS.DENIED : undefined;
    throw new PermissionDenied(`您未同意使用${name},请重试`, code);
  }
  if (newStatus === RESULTS.UNAVAILABLE) throw new PermissionDenied(`您的设备不支持${name}`);
  throw new PermissionDenied(`${name}服务未开启, 是否马上设置`, RESULTS.BLOCKED);
}

/** Each function requests a permission, and rejects with `PermissionDenied` if it isn't granted. */
export const Permissions = {
  CAMERA: () => base('CAMERA'),
  PHOTO_LIBRARY: () => base('PHOTO_LIBRARY'),
  WRITE_EXTERNAL_STORAGE: () => base('WRITE_EXTERNAL_STORAGE'),
  READ_PHONE_STATE: () => base('READ_PHONE_STATE'),
  LOCATION_WHEN_IN_USE: () => base('LOCATION_WHEN_IN_USE'),
  LOCATION_ALWAYS: () => base('LOCATION_ALWAYS'),
  MICROPHONE: () => base('MICROPHONE'),
  base,
  openSettings: permissions.openSettings,
  RESULTS,
};

export const isAllowed = async (permission: PermissionName) =>
  (await permissions.check(permission)) === RESULTS.GRANTED;

interface Options {
  /** If these are granted, the reason isn't shown. Default: the permission itself. */
  checks?: PermissionName[];
  /** Also shows a message if the user can be asked again later. */
  showsRefusal?: boolean;
  /** Called if the user declines to open the settings. */
  onCancel?: () => void;
}

/** Explains the permission on Android; iOS does it itself. Resolves with false if the user declines. */
export async function explain(reason: string, checks: PermissionName[]): Promise<boolean> {
  if (!isAndroid) return true;
  const granted = await Promise.all(checks.map(isAllowed));
  return granted.every(Boolean) || confirm({ title: '权限使用说明', content: reason });
}

/**
 * Explains and requests a permission, and offers the settings if it is blocked:
 * `if (await allow('CAMERA', '读取相机权限，用于…')) …`
 */
export async function allow(
  permission: PermissionName,
  reason?: string,
  { checks = [permission], showsRefusal, onCancel }: Options = {},
): Promise<boolean> {
  if (reason && !(await explain(reason, checks))) return false;
  try {
    await Permissions[permission]();
    return true;
  } catch (error) {
    const { code, message } = error as PermissionDenied;
    if (code === RESULTS.BLOCKED) {
      const agreed = await confirm({ title: '提示:', content: message, ok: '去设置' });
      if (agreed) Permissions.openSettings();
      else onCancel?.();
    } else if (showsRefusal) await notice({ title: '提示:', content: message, ok: '确定' });
    return false;
  }
}
