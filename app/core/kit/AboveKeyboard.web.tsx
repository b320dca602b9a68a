/** A browser itself scrolls the text field above its keyboard. */
export { View as AboveKeyboard } from 'react-native';
export { AboveSystemBar as PageAboveKeyboard } from './AboveSystemBar';
