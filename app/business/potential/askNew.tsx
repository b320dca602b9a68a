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
  /** A new entry, and its description. */
  text: string;
  remark: string;
}

interface AskNewOptions {
  title: string;
  options: Option[];
  marked: Key[];
  /** Returns the marks after a tap. Throws if there are too many. */
  toggle: (marked: Key[], key: Key) => Key[];
  /** Label of a text field for the description. Without it there is no such field. */
  descriptionLabel?: string;
  /** Applies the choice, and saves a new entry. */
  finish: (entered: Entered) => Promise<unknown>;
}

const Titled = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={s.mt(16)}>
    <Text style={[s.mb(8), s.fSize(14), s.fWeight('500'), s.color(palette.ink)]}>{title}</Text>
    {children}
  </View>
);

function NewEntry({ answer, ...question }: AskNewOptions & { answer: Reply<Entered> }) {
  const { title, options, toggle, descriptionLabel } = question;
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
          allowsSpaces
          placeholder="请输入"
          accessibilityLabel="自定义"
          value={text}
          onChange={setText}
          style={[s.plr(12), s.radiusA(8), s.bgColor(palette.panel)]}
        />
      </Titled>
      {!!descriptionLabel && (
        <Titled title={descriptionLabel}>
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
 * Lets the user choose among all entries, or add one of their own. If it is unclear whether a new
 * one was saved, the entries are loaded again.
 */
export const askNew = (question: AskNewOptions, reload: () => unknown) =>
  perform(
    {
      label: question.title,
      inPlace: true,
      send: () => open<Entered>(answer => <NewEntry {...question} answer={answer} />),
    },
    question.title,
    reload,
  );
