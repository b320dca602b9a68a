import { DialogBox, DialogMessage } from '../core/popups/DialogBox';
import { Mask } from '../core/popups/Mask';

interface Props {
  show: boolean;
  text: string;
  onCancel?: () => void;
  onConfirm?: () => unknown;
}

/** A question with two buttons. The caller must hide it after the answer. @deprecated Use `confirm`. */
export const ConfirmModel = ({ show, text, onCancel, onConfirm }: Props) => (
  <Mask visible={show} usepopup onClose={onCancel}>
    <DialogBox
      actions={[
        { label: '我再想想', onPress: onCancel },
        { label: '确定', onPress: onConfirm, main: true },
      ]}
    >
      <DialogMessage>{text}</DialogMessage>
    </DialogBox>
  </Mask>
);
