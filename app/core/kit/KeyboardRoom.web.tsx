/** A browser itself scrolls the text field above its keyboard. */
export { View as KeyboardRoom } from 'react-native';
export { BarRoom as PageRoom } from './BarRoom';
