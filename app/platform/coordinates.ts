import * as Location from 'expo-location';
import type { Position } from './location';

/** Where the device is, as satellites count it. */
export async function coordinates(): Promise<Position> {
  const { coords } = await Location.getCurrentPositionAsync({ accuracy: Location.Accuracy.High });
  return coords;
}
