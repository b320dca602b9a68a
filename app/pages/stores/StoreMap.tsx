import {
  DetailScreen,
  MapView,
  Marker,
  positionOf,
  storesAround,
  useParams,
} from '../../ComponentLibrary';
import type { Position } from '../../platform/location';

interface MarkedStore {
  name: string;
  place: Position;
}

/** Nearby stores, without those whose position is unknown. */
async function loadMarkedStores(position: Position): Promise<MarkedStore[]> {
  const stores = await storesAround(position, { size: 999 });
  return stores.flatMap(store => {
    const place = positionOf(store);
    return place ? [{ name: store.fullName ?? store.shopFullName, place }] : [];
  });
}

export default function StoreMap() {
  const { data: position } = useParams<'StoreMap'>();
  const center = positionOf({ longitude: position?.lon, latitude: position?.lat });
  return (
    <DetailScreen
      title="门店地图"
      noScroll
      load={async () => {
        if (!center) throw new Error('未能获取您的位置');
        return loadMarkedStores(center);
      }}
    >
      {stores => (
        <MapView
          center={stores[0]?.place ?? center}
          zoomLevel={7}
          showsZoomControls
          showsLocationButton
        >
          {stores.map(({ name, place }, index) => (
            <Marker key={index} coordinate={place} title={name} />
          ))}
        </MapView>
      )}
    </DetailScreen>
  );
}
