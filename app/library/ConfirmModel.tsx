import { DialogBox, DialogMessage } from '../core/popups/DialogBox';
import { Mask } from '../core/popups/Mask';

interface Props {
  show: boolean;
  text: string;
  onCancel?: () => void;
  onConfirm?: () => unknown;
}

/** A question that only its two buttons answer; the caller has to hide it. @deprecated Use `confirm`. */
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
