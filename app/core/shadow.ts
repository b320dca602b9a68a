import type { ViewStyle } from 'react-native';

export type Shadow = Pick<
  ViewStyle,
  'shadowColor' | 'shadowOffset' | 'shadowOpacity' | 'shadowRadius'
>;

export const shadow = <S extends Shadow>(style: S): S => style;
