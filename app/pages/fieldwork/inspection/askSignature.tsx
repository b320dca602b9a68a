/*
 * Opens a popup with a signature pad and waits for its answer. Confirming answers with the
 * picture, closing answers with nothing, and `askSignature` turns the latter into a silent error,
 * so callers that await it stop there and never handle an empty signature.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import {
  Mask,
  Pill,
  ShownError,
  SignatureCapture,
  type SignatureRef,
  AtomicStyles as s,
} from '../../../ComponentLibrary';
import { open } from '../../../core/popups/open';
import { PopupHeader } from '../../../core/popups/PopupHeader';

const title = '手写签名';

function Pad({ answer }: { answer: (signature?: string) => void }) {
  const pad = useRef<SignatureRef>(null);
  // A ref, because drawing needn't render the popup again; `confirm` reads it when pressed.
  const hasSigned = useRef(false);

  async function confirm() {
    if (!hasSigned.current) throw new ShownError('请签名');
    // Not reached without a signature: the error above leaves the popup open for another try.
    answer(await pad.current?.getDataURL());
  }
  return (
    <Mask visible popup maskClosable title={title} onClose={() => answer()}>
      <PopupHeader title={title} onClose={() => answer()} />
      <View style={[s.plr(16), s.pb(20)]}>
        <SignatureCapture
          ref={pad}
          onChange={isDrawn => {
            hasSigned.current = isDrawn;
          }}
        />
        <View style={[s.udr, s.mt(16), { gap: 12 }]}>
          <Pill plain label="重新输入" onPress={() => pad.current?.clear()} style={s.uf1} />
          <Pill label="确认签字" onPress={confirm} style={s.uf1} />
        </View>
      </View>
    </Mask>
  );
}

/** Asks the person in charge of the store to sign. Resolves with a picture as a data URL. */
export async function askSignature(): Promise<string> {
  const signature = await open<string>(answer => <Pad answer={answer} />);
  if (!signature) throw new ShownError('', 'silent');
  return signature;
}
