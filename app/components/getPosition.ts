import { ShownError } from '../core/ShownError';
import { locationKit, type Position } from '../platform/location';
import { allow } from './permission';

/** The phone's position. Asks for permission first: `await getPosition('读取定位权限，用于…')` */
export async function getPosition(reason?: string): Promise<Position> {
  if (await allow('LOCATION_WHEN_IN_USE', reason, { showsRefusal: true }))
    return locationKit.current();
  throw new ShownError('未能获取您的位置', 'silent');
}
