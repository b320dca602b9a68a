import { PermissionsAndroid } from 'react-native';
import { isAndroid } from './PlatformFlags';

export { changeDX } from './utilities/changeDX';
export { encryptionPwd } from './utilities/encryptionPwd';
export { validateIdCard } from './utilities/idCard';
export {
  getMsgInfo,
  getMsgInfoNew,
  menuSections,
  tipText,
  useMenuSections,
  verifyExtent,
} from './utilities/menuAndTips';
export {
  byKey,
  combineObjIntoAnArray,
  compare,
  deepClone,
  groupBy,
  isSameKey,
} from './utilities/records';
export {
  formatPrice,
  getIntFilterPX,
  isMobile,
  isOne,
  maskedPhone,
  narrowNumber,
  splitByComma,
} from './utilities/texts';

export const sleep = (milliseconds: number) =>
  new Promise<void>(resolve => setTimeout(resolve, milliseconds));

type AndroidPermission = keyof typeof PermissionsAndroid.PERMISSIONS;

/** Whether Android has already granted a permission, which then needs no explanation. Never asks for it. */
export const checkPermisssion = async (name: AndroidPermission): Promise<boolean> =>
  !isAndroid || PermissionsAndroid.check(PermissionsAndroid.PERMISSIONS[name]);
