import type { StyleProp, ViewStyle } from 'react-native';
import { getMsgInfoNew, tipText } from '../../core/CommonUtils';
import { showSheet } from '../../core/popups/Sheet';
import { HelpIcon } from './HelpIcon';

interface Props {
  title: string;
  /** Code of a message from the back end, which is shown instead of `message`. */
  id?: string;
  message?: string;
  iconColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** A help icon beside a title. */
export const TitleMessage = ({ title, id, message, iconColor = '#AAAAAA', style }: Props) => (
  <HelpIcon
    type="iconapp_shuoming"
    label={title}
    size={14}
    colour={iconColor}
    style={style}
    onPress={() => showSheet(title, id ? tipText(getMsgInfoNew(id)) : message)}
  />
);
