import { memo } from 'react';
import { Image, View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { HostConfig } from '../../core/HostConfig';
import { type Tile, tileSize } from './projection';
import type { Surface } from './surface';

const address = ({ column, row }: Tile, zoom: number) =>
  HostConfig.mapTiles
    .replace('{x}', `${column}`)
    .replace('{y}', `${row}`)
    .replace('{z}', `${zoom}`);

interface Props extends Surface {
  tiles: Tile[];
}

/** The ground of the map. Without pictures it is still a map: a plain one with its squares. */
export const Tiles = memo(function Tiles({ tiles, zoom, origin }: Props) {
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
          source={{ uri: address(tile, zoom) }}
          style={{ width: tileSize, height: tileSize }}
          fadeDuration={0}
        />
      )}
    </View>
  ));
});
