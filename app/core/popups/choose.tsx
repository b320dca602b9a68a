import { useState } from 'react';
import { AtomicStyles as s } from '../AtomicStyles';
import { Button } from '../controls/Button';
import { Text } from '../controls/Text';
import { palette } from '../palette';
import { ShownError } from '../ShownError';
import { containsText } from '../utilities/texts';
import { ChoiceSheet, type ChoiceTag, type SheetChoice } from './ChoiceSheet';
import { Mask } from './Mask';
import { open } from './open';
import { useSearch } from './useSearch';

/** A text, or a record that is shown by its name and told apart by its key. */
type Option = string | { name: string; key?: unknown };

const nameOf = (option: Option) => (typeof option === 'string' ? option : option.name) ?? '';
const keyOf = (option: Option) =>
  String(typeof option === 'string' ? option : (option.key ?? option.name));

interface Manner<T> {
  /** Adds a keyword box; it looks into the names, or into the text that this gives. */
  search?: boolean | ((option: T) => string);
  placeholder?: string;
  /** Why an option can't be taken: a press shows the reason, and the sheet stays open. */
  refuse?: (option: T) => string | undefined;
}

interface OneManner<T> extends Manner<T> {
  selected?: T;
  /** What kind of thing an option is. */
  tags?: (option: T) => ChoiceTag[];
}

interface SeveralManner<T> extends Manner<T> {
  selected?: T[];
  /** A first row for no particular option; it unticks the others. */
  anyLabel?: string;
  /** A first row that ticks all others, or none of them. */
  selectAllLabel?: string;
  /** Shown if nothing is ticked at "确定"; the sheet then stays open. */
  required?: string;
}

interface SheetProps<T> extends SeveralManner<T>, Pick<OneManner<T>, 'tags'> {
  title: string;
  options: T[];
  several?: boolean;
  answer: (picked?: T[]) => void;
}

const Done = ({ count, onPress }: { count: number; onPress: () => void }) => (
  <Button
    onPress={onPress}
    style={[s.h(44), s.mlr(15), s.mt(8), s.radiusA(22), s.bgColor(palette.accent), s.uac, s.ujc]}
  >
    <Text style={[s.fSize(16), s.color('#fff')]}>{count ? `确定(${count})` : '确定'}</Text>
  </Button>
);

function Sheet<T extends Option>(props: SheetProps<T>) {
  const {
    title,
    options,
    several,
    answer,
    search,
    placeholder,
    refuse,
    anyLabel,
    selectAllLabel,
    tags,
  } = props;
  const [picked, setPicked] = useState(() => (props.selected ?? []).map(keyOf));
  const keyword = useSearch(options);
  const searched = typeof search === 'function' ? search : nameOf;
  const complete = options.every(option => picked.includes(keyOf(option)));

  function done() {
    if (props.required && !picked.length) throw new ShownError(props.required);
    answer(options.filter(option => picked.includes(keyOf(option))));
  }

  function onPick(option?: T) {
    if (!option) return setPicked(selectAllLabel && !complete ? options.map(keyOf) : []);
    const reason = refuse?.(option);
    if (reason) throw new ShownError(reason);
    if (!several) return answer([option]);
    const key = keyOf(option);
    setPicked(picked.includes(key) ? picked.filter(other => other !== key) : [...picked, key]);
  }

  const extras = (search ? 36 : 0) + (several ? 52 : 0) + (anyLabel || selectAllLabel ? 44 : 0);
  const choices: SheetChoice<T | undefined>[] = options
    .filter(option => containsText(searched(option), keyword.text))
    .map(item => ({
      item,
      name: nameOf(item),
      chosen: picked.includes(keyOf(item)),
      disabled: !!refuse?.(item),
      tags: tags?.(item),
    }));
  if (anyLabel) choices.unshift({ item: undefined, name: anyLabel, chosen: !picked.length });
  if (selectAllLabel) choices.unshift({ item: undefined, name: selectAllLabel, chosen: complete });
  return (
    <Mask visible popup maskClosable title={title} onClose={answer}>
      <ChoiceSheet
        title={title}
        height={Math.min(440, 78 + 44 * Math.max(1, options.length) + extras)}
        search={search ? { ...keyword, placeholder } : undefined}
        choices={choices}
        onPick={onPick}
        onClose={answer}
        footer={several && <Done count={picked.length} onPress={done} />}
      />
    </Mask>
  );
}

/** The option that the user taps; nothing when the sheet is closed. */
export async function choose<T extends Option>(
  title: string,
  options: T[],
  { selected, ...manner }: OneManner<T> = {},
): Promise<T | undefined> {
  const now = selected === undefined ? [] : [selected];
  const picked = await open<T[]>(answer => (
    <Sheet title={title} options={options} answer={answer} {...manner} selected={now} />
  ));
  return picked?.[0];
}

/** The ticked options, none included; nothing when the sheet is closed without "确定". */
export const chooseSeveral = <T extends Option>(
  title: string,
  options: T[],
  manner: SeveralManner<T> = {},
): Promise<T[] | undefined> =>
  open<T[]>(answer => (
    <Sheet several title={title} options={options} answer={answer} {...manner} />
  ));
