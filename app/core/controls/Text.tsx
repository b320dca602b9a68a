import { Text as PlatformText, type TextProps } from 'react-native';
import { isAndroid } from '../PlatformFlags';

/** Some Android makers' own system font cuts off texts; the empty name avoids it. */
const systemFont = { fontFamily: '' };

function androidStyle(style: TextProps['style']): TextProps['style'] {
  return Array.isArray(style) ? [systemFont, style] : [style, systemFont];
}

/** Layouts are drawn for one text size, so the phone's font scale doesn't apply. */
export const Text = ({ style, ...props }: TextProps) => (
  <PlatformText
    allowFontScaling={false}
    {...props}
    style={isAndroid ? androidStyle(style) : style}
  />
);
