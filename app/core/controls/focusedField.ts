import { TextInput } from 'react-native';

export const focusedField = () => TextInput.State.currentlyFocusedInput();
