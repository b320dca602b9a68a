import { createContext } from 'react';
import type { MeasurablePart } from '../../core/kit/reveal';

/** Of the page that a part stands in: brings it into sight. */
export const RevealContext = createContext<(part: MeasurablePart) => unknown>(() => {});
