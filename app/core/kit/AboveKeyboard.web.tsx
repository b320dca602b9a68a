/** Browsers scroll the focused text field above the keyboard themselves. */
export { View as AboveKeyboard } from 'react-native';
export { AboveSystemBar as PageAboveKeyboard } from './AboveSystemBar';
