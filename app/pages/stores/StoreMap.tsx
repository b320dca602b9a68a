import {
  DetailScreen,
  MapView,
  Marker,
  positionOf,
  storesAround,
  useParams,
} from '../../ComponentLibrary';
import type { Position } from '../../platform/location';

interface Marked {
  name: string;
  place: Position;
}

/** The stores around, without those whose position isn't known. */
async function marked(here: Position): Promise<Marked[]> {
  const stores = await storesAround(here, { size: 999 });
  return stores.flatMap(store => {
    const place = positionOf(store);
    return place ? [{ name: store.fullName ?? store.shopFullName, place }] : [];
  });
}

/** The dealer's stores around a place. */
export default function StoreMap() {
  const { data } = useParams<'StoreMap'>();
  const here = positionOf({ longitude: data?.lon, latitude: data?.lat });
  return (
    <DetailScreen
      title="门店地图"
      still
      load={async () => {
        if (!here) throw new Error('未能获取您的位置');
        return marked(here);
      }}
    >
      {stores => (
        <MapView
          center={stores[0]?.place ?? here}
          zoomLevel={7}
          showsZoomControls
          showsLocationButton
        >
          {stores.map(({ name, place }, nth) => (
            <Marker key={nth} coordinate={place} title={name} />
          ))}
        </MapView>
      )}
    </DetailScreen>
  );
}
