import { View } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { ModalFrame, type ModalProps } from '../kit/Modal';
import { CloseMark } from './PopupHeader';

interface Props extends ModalProps {
  /** Puts the content into a white box in the middle. `closable` adds a close button. */
  transparent?: boolean;
  closable?: boolean;
}

/** A popup that is shown while `visible` is set. */
export function Mask({ transparent, closable, style, children, ...props }: Props) {
  if (!transparent) {
    return (
      <ModalFrame {...props} style={style}>
        {children}
      </ModalFrame>
    );
  }
  return (
    <ModalFrame {...props} usepopup>
      <View style={[s.w(302), s.radiusA(12), s.pa(20), s.bgColor('#fff'), style]}>
        {children}
        {closable && <CloseMark onPress={props.onClose} />}
      </View>
    </ModalFrame>
  );
}
