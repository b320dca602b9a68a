import dayjs from 'dayjs';
import { addressText, getPosition, placeAt, ShownError } from '../../ComponentLibrary';
import { showFailure } from '../../core/controls/Button';
import { useAnswer } from '../../core/frames/useAnswer';
import type { Place } from '../../core/place';

/** Where the user stands, as an address; `why` is told before the phone asks for the permission. */
const standingAt = async (why?: string) => placeAt(await getPosition(why));

/** Where no street is near, the map still has words for the place. */
export const spotNamed = (place: Place) =>
  typeof place.addressComponent.streetNumber?.street === 'string'
    ? addressText(place)
    : `${place.formatted_address ?? ''}`;

/** The same for what is recorded: an earlier place would tell where the user was before. */
export const standingNow = (otherwise: string) =>
  standingAt().catch(() => {
    throw new ShownError(otherwise);
  });

/** Taken at each showing of the page. What was found last stands until there is a newer place. */
export function usePlace(why: string) {
  async function found() {
    const place = await standingAt(why);
    return { ...place, since: dayjs().format('MM-DD HH:mm:ss') };
  }
  return useAnswer(
    'place',
    () =>
      found().catch(failure => {
        showFailure(failure);
        throw failure;
      }),
    { fresh: true },
  );
}

export type FoundPlace = ReturnType<typeof usePlace>;
