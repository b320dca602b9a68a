import { uuid } from 'expo-modules-core';

/** A random identifier that nobody can guess. */
export const newUuid = () => uuid.v4();
