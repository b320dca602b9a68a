import { createContext } from 'react';
import type { Pixel } from './projection';

/** The map on which markers are drawn: its zoom level, and the pixel at its origin. */
export interface MapSurface {
  zoom: number;
  origin: Pixel;
}

export const SurfaceContext = createContext<MapSurface>({ zoom: 1, origin: { x: 0, y: 0 } });
