import * as Location from 'expo-location';

export interface Position {
  longitude: number;
  latitude: number;
}

let key = '';

export const locationKit = {
  /** The key under which the map service knows this app; its web services ask for it. */
  init(applicationKey: string) {
    key = applicationKey;
  },
  key: () => key,
  async current(): Promise<Position> {
    const { coords } = await Location.getCurrentPositionAsync({ accuracy: Location.Accuracy.High });
    return { longitude: coords.longitude, latitude: coords.latitude };
  },
};
