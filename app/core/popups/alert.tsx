import { DialogBox } from './DialogBox';
import { Mask } from './Mask';
import { open } from './open';

interface AlertButton {
  text: string;
  onPress?: () => unknown;
}

/** A title, a text and any row of buttons: the last is the main one. */
export const alert = (
  title: string,
  content?: string,
  buttons: AlertButton[] = [{ text: '确定' }],
) =>
  open(answer => (
    <Mask visible usepopup animationType="fade" title={title} onClose={answer}>
      <DialogBox
        title={title}
        actions={buttons.map(({ text, onPress }, place) => ({
          label: text,
          main: place === buttons.length - 1,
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
