import { createContext } from 'react';
import type { Pixel } from './projection';

/** The drawn map that markers are put on: its zoom level, and the pixel at its own corner. */
export interface MapSurface {
  zoom: number;
  origin: Pixel;
}

export const SurfaceContext = createContext<MapSurface>({ zoom: 1, origin: { x: 0, y: 0 } });
