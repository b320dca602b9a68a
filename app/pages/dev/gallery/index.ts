import type { ComponentType } from 'react';

/** Each sheet shows one family of controls. */
export const sheets: Record<string, ComponentType> = {};
