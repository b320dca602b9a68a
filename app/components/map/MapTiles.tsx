import { memo } from 'react';
import { Image, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { HostConfig } from '../../core/HostConfig';
import type { MapSurface } from './mapSurface';
import { type MapTile, tileSize } from './projection';

const tileUrl = ({ column, row }: MapTile, zoom: number) =>
  HostConfig.mapTiles
    .replace('{x}', `${column}`)
    .replace('{y}', `${row}`)
    .replace('{z}', `${zoom}`);

interface Props extends MapSurface {
  tiles: MapTile[];
}

/** The map's background. Without a tile server it consists of plain squares. */
export const MapTiles = memo(function Tiles({ tiles, zoom, origin }: Props) {
  return tiles.map(tile => (
    <View
      key={`${zoom} ${tile.x} ${tile.y}`}
      style={[
        s.upa,
        s.ba_(0.5),
        s.bdColor('#E3E7EB'),
        { width: tileSize, height: tileSize },
        { left: Math.round(tile.x - origin.x), top: Math.round(tile.y - origin.y) },
      ]}
    >
      {HostConfig.mapTiles !== '' && (
        <Image
          source={{ uri: tileUrl(tile, zoom) }}
          style={{ width: tileSize, height: tileSize }}
          fadeDuration={0}
        />
      )}
    </View>
  ));
});
