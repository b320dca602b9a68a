import { TextInput } from 'react-native';

/** Where one types at the moment. */
export const focusedField = () => TextInput.State.currentlyFocusedInput();
