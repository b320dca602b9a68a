import { DialogBox } from './DialogBox';
import { Mask } from './Mask';
import { open } from './open';

interface AlertButton {
  text: string;
  onPress?: () => unknown;
}

/** A dialog with any buttons. The last one is the main action. */
export const alert = (
  title: string,
  content?: string,
  buttons: AlertButton[] = [{ text: '确定' }],
) =>
  open(answer => (
    <Mask visible usepopup animationType="fade" title={title} onClose={answer}>
      <DialogBox
        title={title}
        actions={buttons.map(({ text, onPress }, index) => ({
          label: text,
          main: index === buttons.length - 1,
          onPress: async () => {
            await onPress?.();
            answer();
          },
        }))}
      >
        {content}
      </DialogBox>
    </Mask>
  ));
