import type { ComponentType, Ref } from 'react';
import { View } from 'react-native';
import type { Option } from '../../../api/options';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { accessibleName } from '../../../core/controls/accessibleName';
import { Button } from '../../../core/controls/Button';
import { IconSvg } from '../../../core/controls/IconSvg';
import { Text } from '../../../core/controls/Text';
import { useAnswer } from '../../../core/frames/useAnswer';
import { whileBusy } from '../../../core/kit/whileBusy';
import { palette } from '../../../core/palette';
import { choose, chooseSeveral } from '../../../core/popups/dialogs';
import { ShownError } from '../../../core/ShownError';
import { pickDate } from '../../calendar/pickDate';
import { StepperNew } from '../../stepper/Stepper';
import { Toggle } from '../../Toggle';
import type { UploadItem } from '../../upload/useUploads';
import { CountedInput } from '../CountedInput';
import { isBlank } from '../check';
import { Stars } from '../Stars';
import { ChipRow } from './ChipRow';
import { type Field, resolveBound } from './fields';
import { Find, TypedControl } from './TypedControl';

type Kind = Exclude<Field<object>['kind'], 'block' | 'agreement' | 'lines'>;
type Of<K extends Kind> = Extract<Field<Values>, { kind: K }>;
type Values = Record<string, unknown>;

export interface ControlProps<K extends Kind = Kind> {
  field: Of<K>;
  values: Values;
  value: unknown;
  disabled: boolean;
  /** Returns a promise if the change loads something. */
  setValue: (value: unknown) => unknown;
  set: (changes: Values) => unknown;
  /** Lets a press on the label press the control. */
  trigger: Ref<() => void>;
}

const LongText = ({ field, value, disabled, setValue }: ControlProps<'long'>) => (
  <CountedInput
    value={String(value ?? '')}
    onChange={setValue}
    max={field.max}
    mayExceed={field.mayExceed}
    placeholder={field.placeholder ?? `请输入${field.label}`}
    editable={!disabled}
    autoFocus={field.autoFocus}
  />
);

interface PickedProps {
  field: { label: string; placeholder?: string };
  text: string;
  disabled: boolean;
  trigger: Ref<() => void>;
  onPress: () => unknown;
}

/** A value that is chosen in a sheet or on another page. */
const Picked = ({ field, text, disabled, trigger, onPress }: PickedProps) => (
  <Button
    trigger={trigger}
    {...accessibleName(field.label, text)}
    disabled={disabled}
    onPress={onPress}
    style={[s.uf1, s.minh(44), s.ptb(10), s.udr, s.uac, s.uje]}
  >
    <Text
      style={[
        { flexShrink: 1 },
        s.fSize(14),
        s.lh(20),
        s.utxr,
        s.color(text && !disabled ? palette.ink : palette.faint),
      ]}
    >
      {text || (field.placeholder ?? '请选择')}
    </Text>
    {!disabled && <IconSvg type="iconjinru1" width={16} height={16} newfill={palette.faint} />}
  </Button>
);

const Pick = ({ field, values, disabled, trigger, setValue }: ControlProps<'pick'>) => (
  <Picked
    field={field}
    text={field.text(values)}
    disabled={disabled}
    trigger={trigger}
    onPress={async () => {
      const pickedValue = await field.pick(values);
      return pickedValue === undefined ? undefined : setValue(pickedValue);
    }}
  />
);

function Choice(props: ControlProps<'choice' | 'choices'>) {
  const { field, values, value, disabled, trigger, setValue } = props;
  const { label, kind, options, search, tags } = field;
  const chosenOptions = [value ?? []].flat() as Option[];
  const pick = async () => {
    const offered = Array.isArray(options) ? options : options(values);
    // Until the options are there, users can't leave the page or change what they depend on.
    const list = Array.isArray(offered) ? offered : await whileBusy(offered);
    if (!list.length) throw new ShownError(`暂无可选的${label}`, 'info');
    const newChoice =
      kind === 'choice'
        ? await choose(label, list, { selected: chosenOptions[0], search, tags })
        : await chooseSeveral(label, list, { selected: chosenOptions, search });
    return newChoice && setValue(newChoice);
  };
  const common = { field, text: namesOf(value), disabled, trigger };
  return <Picked {...common} onPress={pick} />;
}

/** Options that depend on another field are loaded as soon as that field has a value. */
function Chips({ field, values, value, disabled, setValue }: ControlProps<'chips'>) {
  const { dependsOn: otherField, options, label, multiple, toggle, inline, placeholder } = field;
  const otherValue = otherField && (values[otherField] as Option | number | undefined);
  const optionsKey = otherField
    ? typeof otherValue === 'object'
      ? otherValue.key
      : otherValue
    : 'always';
  const answer = useAnswer(optionsKey, async () =>
    Array.isArray(options) ? options : options(values),
  );
  const keys = ([value ?? []].flat() as Option[]).map(({ key }) => key);
  /** The chosen options after a press, in the order in which they are shown. */
  const toggledOptions = (option: Option) =>
    shownOptions?.filter(({ key }) => keys.includes(key) !== (key === option.key));
  if (answer.failure) {
    return (
      <Button style={[s.ptb(8), inline && [s.uf1, s.uae]]} onPress={answer.reload}>
        <Text style={[s.fSize(13), s.color(palette.accent)]}>{answer.failure}，点击重试</Text>
      </Button>
    );
  }
  const shownOptions = Array.isArray(options) ? options : answer.value;
  if (!shownOptions?.length) {
    const lacksDependency = otherField && !optionsKey;
    const text = answer.loading
      ? '加载中…'
      : (placeholder ?? (lacksDependency ? '请先选择上一项' : '暂无可选项'));
    return (
      <Text style={[s.ptb(8), s.fSize(14), s.color(palette.faint), inline && [s.uf1, s.utxr]]}>
        {text}
      </Text>
    );
  }
  const valueAfterPress = (option: Option) => {
    if (multiple) return toggledOptions(option);
    return toggle && keys.includes(option.key) ? undefined : option;
  };
  return (
    <View style={inline && [s.uf1, s.uae]}>
      <ChipRow
        label={label}
        options={shownOptions}
        chosen={multiple ? keys : keys[0]}
        onPick={option => !disabled && setValue(valueAfterPress(option))}
      />
    </View>
  );
}

const dateFormats = { day: 'YYYY-MM-DD', month: 'YYYY-MM', year: 'YYYY' } as const;

function Day({ field, values, value, disabled, trigger, setValue }: ControlProps<'date'>) {
  const { label, unit = 'day' } = field;
  const text = String(value ?? '');
  const pick = async () => {
    const [min, max] = [resolveBound(field.min, values), resolveBound(field.max, values)];
    const date = await pickDate({ title: label, type: unit, value: text, min, max });
    return date && setValue(date.format(dateFormats[unit]));
  };
  return <Picked {...{ field, text, disabled, trigger }} onPress={pick} />;
}

const Quantity = ({ field, values, value, disabled, setValue }: ControlProps<'quantity'>) => (
  <View style={[s.uf1, s.uae]}>
    <StepperNew
      label={field.label}
      value={Number(value) || 0}
      min={resolveBound(field.min, values) ?? 0}
      max={resolveBound(field.max, values)}
      {...resolveBound(field.limits, values)}
      disabled={disabled}
      onChange={setValue}
    />
  </View>
);

const Photos = ({ field, value, disabled, setValue }: ControlProps<'photos'>) => (
  <field.uploader
    maxLength={field.max}
    paths={value as UploadItem[] | undefined}
    editable={!disabled}
    onChange={setValue}
  />
);

const Rating = ({ value, disabled, setValue }: ControlProps<'stars'>) => (
  <Stars value={Number(value) || 0} onChange={stars => !disabled && setValue(stars)} />
);

const Switch = ({ field, value, disabled, trigger, setValue }: ControlProps<'switch'>) => (
  <Button
    trigger={trigger}
    role="switch"
    aria-checked={!!value}
    accessibilityLabel={field.label}
    disabled={disabled}
    style={[s.uf1, s.minh(44), s.uae, s.ujc]}
    onPress={() => setValue(!value)}
  >
    <Toggle on={!!value} />
  </Button>
);

const Custom = ({ field, values, disabled, set }: ControlProps<'custom'>) => (
  <View style={s.uf1} pointerEvents={disabled ? 'none' : undefined}>
    {field.draw(values, set)}
  </View>
);

// biome-ignore lint/suspicious/noExplicitAny: each kind of control has its own type of field
export const controls: Record<Kind, ComponentType<any>> = {
  text: TypedControl,
  digits: TypedControl,
  phone: TypedControl,
  amount: TypedControl,
  find: Find,
  long: LongText,
  pick: Pick,
  choice: Choice,
  choices: Choice,
  date: Day,
  quantity: Quantity,
  chips: Chips,
  photos: Photos,
  stars: Rating,
  switch: Switch,
  custom: Custom,
};

const namesOf = (value: unknown) =>
  ([value ?? []].flat() as Option[]).map(({ name }) => name).join('、');

/** The value as text, for locked forms. Undefined for kinds whose control shows it. */
export function valueTextOf(
  field: { kind: Kind; key: string },
  values: Values,
): string | undefined {
  const value = values[field.key];
  switch (field.kind) {
    case 'text':
    case 'digits':
    case 'phone':
    case 'amount': {
      const unit = resolveBound((field as Of<'text'>).unit, values) ?? '';
      return isBlank(value) ? '' : `${value}${unit}`;
    }
    case 'date':
      return `${value ?? ''}`;
    case 'find':
    case 'choice':
    case 'choices':
      return namesOf(value);
    case 'pick':
      return (field as Of<'pick'>).text(values);
    default:
      return undefined;
  }
}

/** Controls that need the whole width, below their label. */
export const isTall = (field: { kind: Kind; inline?: boolean }) =>
  ['long', 'chips', 'photos', 'stars'].includes(field.kind) && !field.inline;

/** Controls that also react to a press on their label. */
export const isPressable = ({ kind }: { kind: Kind }) =>
  ['pick', 'choice', 'choices', 'date', 'switch'].includes(kind);
