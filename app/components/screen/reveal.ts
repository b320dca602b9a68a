import { createContext } from 'react';
import type { Part } from '../../core/kit/reveal';

/** Of the page that a part stands in: brings it into sight. */
export const RevealContext = createContext<(part: Part) => unknown>(() => {});
