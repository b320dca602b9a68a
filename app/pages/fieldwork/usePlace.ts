import dayjs from 'dayjs';
import { useState } from 'react';
import { addressText, getPosition, placeAt, ShownError } from '../../ComponentLibrary';
import { showFailure } from '../../core/controls/Button';
import { useAnswer } from '../../core/frames/useAnswer';
import { useOnChange } from '../../core/frames/useOnChange';
import type { Place } from '../../core/geocoding';
import type { Position } from '../../platform/location';

/** The user's position and address. `reason` is shown before the phone asks for permission. */
const locateUser = async (reason?: string) => placeAt(await getPosition(reason));

/** The address, or the map's own description if there is no street nearby. */
export const placeName = (place: Place) =>
  typeof place.addressComponent.streetNumber?.street === 'string'
    ? addressText(place)
    : `${place.formatted_address ?? ''}`;

/** The user's current position, for records that mustn't contain an earlier one. */
export const locateUserOrThrow = (message: string) =>
  locateUser().catch(() => {
    throw new ShownError(message);
  });

/** Locates the user whenever the page is shown. The last place stays until there is a new one. */
export function usePlace(reason: string) {
  async function locate() {
    const place = await locateUser(reason);
    return { ...place, foundAt: dayjs().format('MM-DD HH:mm:ss') };
  }
  return useAnswer(
    'place',
    () =>
      locate().catch(failure => {
        showFailure(failure);
        throw failure;
      }),
    { reloadOnShow: true },
  );
}

export type FoundPlace = ReturnType<typeof usePlace>;

/** The user's position when the page was opened. `locate` asks for it again. */
export function useUserPosition() {
  const [position, setPosition] = useState<Position>();
  const locate = () => getPosition('读取位置权限，获取当前定位，显示未打卡门店').then(setPosition);
  useOnChange([], () => {
    locate().catch(showFailure);
  });
  return { position, locate };
}
