import { useState } from 'react';
import { AtomicStyles as s } from '../AtomicStyles';
import { Button } from '../controls/Button';
import { Text } from '../controls/Text';
import { expectTap, isImpatientTap } from '../kit/SecondTap';
import { palette } from '../palette';
import { ShownError } from '../ShownError';
import { containsText } from '../utilities/texts';
import { ChoiceSheet, type ChoiceTag, type SheetChoice } from './ChoiceSheet';
import { Mask } from './Mask';
import { open } from './open';
import { useSearch } from './useSearch';

/** A text, or a record with a name and a key. */
type Option = string | { name: string; key?: unknown };

const nameOf = (option: Option) => (typeof option === 'string' ? option : option.name) ?? '';
const keyOf = (option: Option) =>
  String(typeof option === 'string' ? option : (option.key ?? option.name));

interface ChoiceOptions<T> {
  /** Adds a search box. It searches the names, or the text that the function returns. */
  search?: boolean | ((option: T) => string);
  placeholder?: string;
  /** Returns why an option can't be chosen. A press shows this, and the sheet stays open. */
  refuse?: (option: T) => string | undefined;
}

interface SingleChoiceOptions<T> extends ChoiceOptions<T> {
  selected?: T;
  /** Labels before the name of an option. */
  tags?: (option: T) => ChoiceTag[];
}

interface MultiChoiceOptions<T> extends ChoiceOptions<T> {
  selected?: T[];
  /** Adds a first row that stands for any option. It unticks all others. */
  anyLabel?: string;
  /** Adds a first row that ticks or unticks all others. */
  selectAllLabel?: string;
  /** The message if nothing is ticked. The sheet then stays open. */
  required?: string;
}

interface SheetProps<T> extends MultiChoiceOptions<T>, Pick<SingleChoiceOptions<T>, 'tags'> {
  title: string;
  options: T[];
  multiple?: boolean;
  answer: (picked?: T[]) => void;
}

const DoneButton = ({ count, onPress }: { count: number; onPress: () => void }) => (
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
    multiple,
    answer,
    search,
    placeholder,
    refuse,
    anyLabel,
    selectAllLabel,
    tags,
  } = props;
  const [picked, setPicked] = useState(() => (props.selected ?? []).map(keyOf));
  const searchBox = useSearch(options);
  const textOf = typeof search === 'function' ? search : nameOf;
  const areAllPicked = options.every(option => picked.includes(keyOf(option)));

  function confirmTicks() {
    if (props.required && !picked.length) throw new ShownError(props.required);
    answer(options.filter(option => picked.includes(keyOf(option))));
  }

  function onPick(option?: T) {
    if (!option) return setPicked(selectAllLabel && !areAllPicked ? options.map(keyOf) : []);
    const reason = refuse?.(option);
    if (reason) throw new ShownError(reason);
    if (!multiple) return isImpatientTap() || answer([option]);
    const key = keyOf(option);
    setPicked(picked.includes(key) ? picked.filter(other => other !== key) : [...picked, key]);
  }

  const extraHeight =
    (search ? 36 : 0) + (multiple ? 52 : 0) + (anyLabel || selectAllLabel ? 44 : 0);
  const choices: SheetChoice<T | undefined>[] = options
    .filter(option => containsText(textOf(option), searchBox.text))
    .map(item => ({
      item,
      name: nameOf(item),
      chosen: picked.includes(keyOf(item)),
      disabled: !!refuse?.(item),
      tags: tags?.(item),
    }));
  if (anyLabel) choices.unshift({ item: undefined, name: anyLabel, chosen: !picked.length });
  if (selectAllLabel)
    choices.unshift({ item: undefined, name: selectAllLabel, chosen: areAllPicked });
  return (
    <Mask visible popup maskClosable title={title} onClose={answer}>
      <ChoiceSheet
        title={title}
        height={Math.min(440, 78 + 44 * Math.max(1, options.length) + extraHeight)}
        search={search ? { ...searchBox, placeholder } : undefined}
        choices={choices}
        onPick={onPick}
        onClose={answer}
        footer={multiple && <DoneButton count={picked.length} onPress={confirmTicks} />}
      />
    </Mask>
  );
}

/** Lets the user choose an option. Returns undefined if the sheet is closed. */
export async function choose<T extends Option>(
  title: string,
  options: T[],
  { selected, ...otherOptions }: SingleChoiceOptions<T> = {},
): Promise<T | undefined> {
  const selectedList = selected === undefined ? [] : [selected];
  const pickedOptions = await open<T[]>(answer => (
    <Sheet
      title={title}
      options={options}
      answer={answer}
      {...otherOptions}
      selected={selectedList}
    />
  ));
  return pickedOptions?.[0];
}

/**
 * Lets the user tick options. Returns an empty list if none is ticked, and undefined if the sheet is closed
 * without "确定".
 */
export async function chooseSeveral<T extends Option>(
  title: string,
  options: T[],
  otherOptions: MultiChoiceOptions<T> = {},
): Promise<T[] | undefined> {
  const pickedOptions = await open<T[]>(answer => (
    <Sheet multiple title={title} options={options} answer={answer} {...otherOptions} />
  ));
  if (pickedOptions) expectTap();
  return pickedOptions;
}
