import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import type { Option } from '../../api/options';
import { perform } from '../../components/screen/Actions';
import { CountedInput } from '../../components/screen/CountedInput';
import { Entry } from '../../components/screen/Entry';
import { ChipRow } from '../../components/screen/form/ChipRow';
import { Pill } from '../../components/screen/Pill';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { open, type Reply } from '../../core/popups/open';
import { Sheet } from '../../core/popups/Sheet';
import { useAccept } from '../../core/popups/useAccept';

type Key = Option['key'];

export interface Entered {
  marked: Key[];
  /** A name of the dealer's own, and what it means. */
  text: string;
  remark: string;
}

interface Question {
  title: string;
  options: Option[];
  marked: Key[];
  /** The marks after a tap; throws where there are too many. */
  toggle: (marked: Key[], key: Key) => Key[];
  /** Asks for a description too. */
  described?: string;
  /** Takes it over, and saves what is new. */
  finish: (entered: Entered) => Promise<unknown>;
}

const Titled = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={s.mt(16)}>
    <Text style={[s.mb(8), s.fSize(14), s.fWeight('500'), s.color(palette.ink)]}>{title}</Text>
    {children}
  </View>
);

function NewEntry({ answer, ...question }: Question & { answer: Reply<Entered> }) {
  const { title, options, toggle, described } = question;
  const [marked, setMarked] = useState(question.marked);
  const [text, setText] = useState('');
  const [remark, setRemark] = useState('');
  const { close, finish } = useAccept(answer, { send: question.finish });
  return (
    <Sheet visible title={title} onClose={close}>
      <ChipRow
        label={title}
        options={options}
        chosen={marked}
        onPick={({ key }) => setMarked(toggle(marked, key))}
      />
      <Titled title="自定义">
        <Entry
          blanks
          placeholder="请输入"
          accessibilityLabel="自定义"
          value={text}
          onChange={setText}
          style={[s.plr(12), s.radiusA(8), s.bgColor(palette.panel)]}
        />
      </Titled>
      {!!described && (
        <Titled title={described}>
          <CountedInput max={800} placeholder="请输入" value={remark} onChange={setRemark} />
        </Titled>
      )}
      <View style={[s.udr, s.mt(20), { gap: 12 }]}>
        <Pill plain label="取消" onPress={close} style={s.uf1} />
        <Pill
          label="确定"
          onPress={() => finish({ marked, text: text.trim(), remark })}
          style={s.uf1}
        />
      </View>
    </Sheet>
  );
}

/**
 * Lets the user choose among all entries, or add one of their own. If no answer tells whether that was
 * saved, the entries are loaded again.
 */
export const askNew = (question: Question, reload: () => unknown) =>
  perform(
    {
      label: question.title,
      inPlace: true,
      send: () => open<Entered>(answer => <NewEntry {...question} answer={answer} />),
    },
    question.title,
    reload,
  );
