/** A browser brings what is typed into above its keyboard by itself. */
export { Fragment as PageRoom } from 'react';
export { View as KeyboardRoom } from 'react-native';
