import type { ReactNode } from 'react';
import { DialogBox, DialogMessage } from './DialogBox';
import { Mask } from './Mask';
import { open } from './open';

export { choose, chooseSeveral } from './choose';
export { prompt } from './prompt';
export { showImages } from './showImages';

export interface Wording {
  title?: string;
  /** A text, which may hold others to press. */
  content?: ReactNode;
  ok?: string;
  cancel?: string;
  /** A press beside the dialog closes it too. */
  maskClosable?: boolean;
}

/** The text alone, or everything in one record. */
export type DialogQuestion = string | Wording;
type DialogTexts = [said: DialogQuestion, more?: Wording];

const wordingOf = ([said, more]: DialogTexts): Wording => ({
  ...(typeof said === 'string' ? { content: said } : said),
  ...more,
});

/** `if (await confirm('确定取消订单？')) …`: closing the dialog is a no. */
export async function confirm(...said: DialogTexts): Promise<boolean> {
  const { title, content, ok = '确定', cancel = '取消', maskClosable } = wordingOf(said);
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

/** Waits until the user has closed it; true if that was with its button. */
export async function notice(...said: DialogTexts): Promise<boolean> {
  const { title, content, ok = '知道了' } = wordingOf(said);
  const read = await open<boolean>(answer => (
    <Mask visible usepopup animationType="fade" title={title} onClose={answer}>
      <DialogBox title={title} actions={[{ label: ok, onPress: () => answer(true), main: true }]}>
        {content && <DialogMessage>{content}</DialogMessage>}
      </DialogBox>
    </Mask>
  ));
  return !!read;
}
