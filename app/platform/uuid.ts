import { uuid } from 'expo-modules-core';

/** A random identifier that can't be guessed. */
export const newUuid = () => uuid.v4();
