import * as Location from 'expo-location';
import type { Position } from './location';

/** The device's position in the coordinates of GPS (WGS 84). */
export async function coordinates(): Promise<Position> {
  const { coords } = await Location.getCurrentPositionAsync({ accuracy: Location.Accuracy.High });
  return coords;
}
