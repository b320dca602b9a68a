import { Text as PlatformText, type TextProps } from 'react-native';

/** Layouts are drawn for one text size, so the phone's font scale doesn't apply. */
export const Text = (props: TextProps) => <PlatformText allowFontScaling={false} {...props} />;
