import { Text as PlatformText, type TextProps } from 'react-native';

/** Layouts are designed for one text size, so the font scale of the phone doesn't apply. */
export const Text = (props: TextProps) => <PlatformText allowFontScaling={false} {...props} />;
