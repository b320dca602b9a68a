import { DialogBox } from '../core/popups/DialogBox';
import { Mask } from '../core/popups/Mask';

interface Props {
  visible: boolean;
  title?: string;
  content?: string;
  onCancel?: () => void;
  onConfirm?: () => unknown;
}

/** @deprecated Use `confirm`. */
export const MessageMask = ({ visible, title, content, onCancel, onConfirm }: Props) => (
  <Mask visible={visible} usepopup onClose={onCancel} title={title}>
    <DialogBox
      title={title}
      onClose={onCancel}
      actions={[
        { label: '取消', onPress: onCancel },
        { label: '确定', onPress: onConfirm, main: true },
      ]}
    >
      {content}
    </DialogBox>
  </Mask>
);
