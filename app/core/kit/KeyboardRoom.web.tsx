/** A browser brings what is typed into above its keyboard by itself. */
export { View as KeyboardRoom } from 'react-native';
export { BarRoom as PageRoom } from './BarRoom';
