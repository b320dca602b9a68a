import { useRef, useState } from 'react';
import { type TextInputProps, View } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { Text } from '../controls/Text';
import { TextInput } from '../controls/TextInput';
import { palette } from '../palette';
import { DialogBox } from './DialogBox';
import { Mask } from './Mask';
import { open, type Reply } from './open';
import { type AcceptOptions, useAccept } from './useAccept';

interface Options extends TextInputProps, AcceptOptions<string> {
  /** Returns what is wrong with the text. It can't be confirmed until this returns nothing. */
  check?: (text: string) => string | undefined;
}

interface Props extends Options {
  title: string;
  answer: Reply<string>;
}

function Question({ title, answer, check, accept, send, value = '', ...input }: Props) {
  const [text, setText] = useState(value);
  const [fault, setFault] = useState('');
  const { close, finish } = useAccept(answer, { accept, send });
  const pressOk = useRef<() => void>(null);

  function confirm() {
    const newFault = check?.(text);
    return newFault ? setFault(newFault) : finish(text);
  }

  return (
    <Mask visible usepopup animationType="fade" title={title} onClose={close}>
      <DialogBox
        title={title}
        actions={[
          { label: '取消', onPress: close },
          { label: '确定', onPress: confirm, main: true, trigger: pressOk },
        ]}
      >
        <View style={[s.plr(24), s.pt(8), s.pb(20)]}>
          <TextInput
            autoFocus
            accessibilityLabel={title}
            returnKeyType="done"
            onSubmitEditing={() => pressOk.current?.()}
            placeholderTextColor="#AAA"
            {...input}
            value={text}
            onChangeText={typedText => {
              setText(typedText);
              setFault('');
            }}
            style={[
              input.multiline ? [s.h(88), s.ptb(10), s.utxvt] : s.h(44),
              s.plr(12),
              s.radiusA(6),
              s.bgColor('#F7F7F7'),
              s.fSize(15),
            ]}
          />
          {!!fault && (
            <Text role="alert" style={[s.mt(8), s.fSize(13), s.color(palette.alert)]}>
              {fault}
            </Text>
          )}
        </View>
      </DialogBox>
    </Mask>
  );
}

/** Asks for a text. Returns undefined if the user closes the dialog. */
export const prompt = (title: string, manner: Options = {}): Promise<string | undefined> =>
  open<string>(answer => <Question {...manner} title={title} answer={answer} />);
