import type { ReactNode } from 'react';
import { DialogBox, DialogMessage } from './DialogBox';
import { Mask } from './Mask';
import { open } from './open';

export { choose, chooseSeveral } from './choose';
export { prompt } from './prompt';
export { showImages } from './showImages';

export interface Wording {
  title?: string;
  /** A text. Parts of it may be pressable. */
  content?: ReactNode;
  ok?: string;
  cancel?: string;
  /** Lets a press beside the dialog close it. */
  maskClosable?: boolean;
}

/** Only the text, or an object with all texts. */
export type DialogQuestion = string | Wording;
type DialogArguments = [said: DialogQuestion, more?: Wording];

const wordingOf = ([question, extra]: DialogArguments): Wording => ({
  ...(typeof question === 'string' ? { content: question } : question),
  ...extra,
});

/** Asks a question: `if (await confirm('确定取消订单？')) …`. Closing the dialog means no. */
export async function confirm(...texts: DialogArguments): Promise<boolean> {
  const { title, content, ok = '确定', cancel = '取消', maskClosable } = wordingOf(texts);
  const agreed = await open<boolean>(answer => (
    <Mask
      visible
      usepopup
      animationType="fade"
      title={title}
      maskClosable={maskClosable}
      onClose={answer}
    >
      <DialogBox
        title={title}
        actions={[
          { label: cancel, onPress: () => answer(false) },
          { label: ok, onPress: () => answer(true), main: true },
        ]}
      >
        {content && <DialogMessage>{content}</DialogMessage>}
      </DialogBox>
    </Mask>
  ));
  return !!agreed;
}

/** Shows a message until the user closes it. Returns true if its button was used. */
export async function notice(...texts: DialogArguments): Promise<boolean> {
  const { title, content, ok = '知道了' } = wordingOf(texts);
  const isRead = await open<boolean>(answer => (
    <Mask visible usepopup animationType="fade" title={title} onClose={answer}>
      <DialogBox title={title} actions={[{ label: ok, onPress: () => answer(true), main: true }]}>
        {content && <DialogMessage>{content}</DialogMessage>}
      </DialogBox>
    </Mask>
  ));
  return !!isRead;
}
