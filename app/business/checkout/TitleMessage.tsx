import type { StyleProp, ViewStyle } from 'react-native';
import { getMsgInfoNew } from '../../core/CommonUtils';
import { showSheet } from '../../core/popups/Sheet';
import { HelpIcon } from './HelpIcon';

interface Props {
  title: string;
  /** The code of a tip that the back end words, in place of `message`. */
  id?: string;
  message?: string;
  iconColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** Explains the title that it stands beside. */
export const TitleMessage = ({ title, id, message, iconColor = '#AAAAAA', style }: Props) => (
  <HelpIcon
    type="iconapp_shuoming"
    label={title}
    size={14}
    colour={iconColor}
    style={style}
    onPress={() => showSheet(title, id ? (getMsgInfoNew(id)?.msgDesc ?? '') : message)}
  />
);
