import { type ReactNode, useRef, useState } from 'react';
import { Keyboard, type TextInputProps, View } from 'react-native';
import type { Option } from '../../../api/options';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { Button, showFailure } from '../../../core/controls/Button';
import { IconSvg } from '../../../core/controls/IconSvg';
import { Text } from '../../../core/controls/Text';
import { TextInput } from '../../../core/controls/TextInput';
import { useLatest } from '../../../core/frames/useLatest';
import { palette } from '../../../core/palette';
import { scan } from '../../scan/scan';
import { Suggest } from '../../suggest/Suggest';
import { inLayout } from '../../suggest/SuggestPanel';
import { useCountAsUpload } from '../../upload/pageUploads';
import { Mark } from '../Entry';
import type { ControlProps } from './controls';
import { cleaned } from './fields';

const keyboards = {
  text: 'default',
  find: 'default',
  digits: 'number-pad',
  phone: 'phone-pad',
  amount: 'decimal-pad',
} as const;

const mobile = /^1\d{10}$/;

interface LineProps extends Pick<TextInputProps, 'maxLength'> {
  field: { kind: keyof typeof keyboards; label: string; placeholder?: string; places?: number };
  text: string;
  disabled: boolean;
  onType: (text: string) => unknown;
  onLeave?: () => unknown;
  /** What fits the text so far. */
  offer?: (text: string) => Promise<Option[]>;
  /** Offers are shown as soon as the field has the focus, and don't depend on the text. */
  suggestOnFocus?: boolean;
  onPick?: (option: Option) => unknown;
  right?: ReactNode;
}

/** One line of text; what is offered for it opens below, and moves the rest of the form down. */
function Line(props: LineProps) {
  const {
    field,
    text,
    disabled,
    onType,
    onLeave,
    offer,
    suggestOnFocus,
    onPick,
    right,
    maxLength,
  } = props;
  const [typing, setTyping] = useState(false);
  return (
    <View style={s.uf1}>
      <View style={[s.udr, s.uac]}>
        <TextInput
          accessibilityLabel={field.label}
          value={text}
          onChangeText={typed => {
            setTyping(true);
            const kept = cleaned(field.kind, typed, field.places);
            onType(kept);
            // The number is complete, and these keyboards have no key that closes them.
            if (field.kind === 'phone' && mobile.test(kept)) Keyboard.dismiss();
          }}
          onFocus={() => suggestOnFocus && setTyping(true)}
          onBlur={() => {
            onLeave?.();
            // A tap on an offer takes the focus first: the offers must stay until it arrives.
            setTimeout(() => setTyping(false), 300);
          }}
          // What is typed replaces a 0.
          selectTextOnFocus={text === '0'}
          editable={!disabled}
          placeholder={disabled ? '' : (field.placeholder ?? '请输入')}
          placeholderTextColor={palette.faint}
          keyboardType={keyboards[field.kind]}
          maxLength={maxLength}
          style={[
            s.uf1,
            s.minw(0),
            s.minh(44),
            s.fSize(14),
            s.utxr,
            s.color(disabled ? palette.faint : palette.ink),
          ]}
        />
        {!disabled && right}
      </View>
      {offer && (
        <Suggest
          shown={typing && (suggestOnFocus || !!text)}
          // Only typed text is looked up, not what something else has filled in.
          text={typing && !suggestOnFocus ? text : ''}
          min={suggestOnFocus ? 0 : 1}
          load={offer}
          lines={({ name }) => [name]}
          onPick={option => {
            setTyping(false);
            return onPick?.(option);
          }}
          style={[inLayout, s.mb(8)]}
        />
      )}
    </View>
  );
}

export function TypedControl(props: ControlProps<'text' | 'digits' | 'phone' | 'amount'>) {
  const { field, values, value, disabled, give, set } = props;
  const { verify } = field;
  const { suggest, suggestOnFocus, scan: read, clearable } = field.kind === 'text' ? field : {};
  const unit = typeof field.unit === 'function' ? field.unit(values) : field.unit;
  const now = useLatest(value);
  const asked = useRef(value);
  const [verifying, setVerifying] = useState(false);
  useCountAsUpload(verifying);

  function enter(typed: string) {
    const text = typed.slice(0, field.max);
    now.current = text;
    if (text !== value) asked.current = undefined;
    give(text);
    return text.length === field.max && ask(text);
  }
  async function ask(text: string) {
    if (!verify || text === asked.current) return;
    asked.current = text;
    const stands = () => now.current === text;
    setVerifying(true);
    try {
      const brought = await verify({ ...values, [field.key]: text });
      if (stands()) set(brought);
    } catch (failure) {
      if (!stands()) return;
      asked.current = undefined;
      showFailure(failure);
    } finally {
      if (stands()) setVerifying(false);
    }
  }
  function leave() {
    const text = String(value ?? '');
    if (field.tidy) give(field.tidy(text));
    if (!field.max) ask(text);
  }
  async function readCode() {
    const code = await scan();
    if (!code || !read) return;
    const text = read(code);
    await (enter(text) || ask(text));
  }
  return (
    <Line
      field={field}
      text={String(value ?? '')}
      disabled={disabled}
      maxLength={field.max}
      onType={enter}
      onLeave={leave}
      suggestOnFocus={suggestOnFocus}
      offer={suggest && (async text => (await suggest(text)).map(name => ({ key: name, name })))}
      onPick={({ name }) => give(name)}
      right={
        (unit && <Text style={[s.ml(6), s.fSize(14), s.color(palette.body)]}>{unit}</Text>) ||
        (read && (
          <Button
            accessibilityLabel={`扫描${field.label}`}
            onPress={readCode}
            style={[s.pl(10), s.ptb(12)]}
          >
            <IconSvg type="saoyisao" width={20} height={20} newfill={palette.body} />
          </Button>
        )) ||
        (clearable && !!value && (
          <Mark label={`清空${field.label}`} icon="iconqingchu" onPress={() => enter('')} />
        ))
      }
    />
  );
}

export const Find = ({ field, values, value, disabled, give }: ControlProps<'find'>) => (
  <Line
    field={field}
    text={(value as Option | undefined)?.name ?? ''}
    disabled={disabled}
    onType={name => give({ key: '', name })}
    offer={text => field.find(text, values)}
    onPick={give}
  />
);
