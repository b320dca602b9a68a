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
import { cleanInput } from './fields';

const keyboards = {
  text: 'default',
  find: 'default',
  digits: 'number-pad',
  phone: 'phone-pad',
  amount: 'decimal-pad',
} as const;

const mobileNumber = /^1\d{10}$/;

interface TextLineProps extends Pick<TextInputProps, 'maxLength'> {
  field: { kind: keyof typeof keyboards; label: string; placeholder?: string; places?: number };
  text: string;
  disabled: boolean;
  onType: (text: string) => unknown;
  onBlur?: () => unknown;
  suggest?: (text: string) => Promise<Option[]>;
  /** Shows all suggestions on focus, whatever the text is. */
  suggestOnFocus?: boolean;
  onPick?: (option: Option) => unknown;
  right?: ReactNode;
}

/** A line of text. Suggestions open below it, and move the rest of the form down. */
function TextLine(props: TextLineProps) {
  const {
    field,
    text,
    disabled,
    onType,
    onBlur,
    suggest,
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
          onChangeText={typedText => {
            setTyping(true);
            const cleanText = cleanInput(field.kind, typedText, field.places);
            onType(cleanText);
            // The number is complete, and number keyboards have no key that closes them.
            if (field.kind === 'phone' && mobileNumber.test(cleanText)) Keyboard.dismiss();
          }}
          onFocus={() => suggestOnFocus && setTyping(true)}
          onBlur={() => {
            onBlur?.();
            // A tap on a suggestion removes the focus before it is handled.
            setTimeout(() => setTyping(false), 300);
          }}
          // Typing replaces a 0.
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
      {suggest && (
        <Suggest
          shown={typing && (suggestOnFocus || !!text)}
          // Only typed text is looked up, not text that another field has filled in.
          text={typing && !suggestOnFocus ? text : ''}
          min={suggestOnFocus ? 0 : 1}
          load={suggest}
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
  const { field, values, value, disabled, setValue, set } = props;
  const { verify } = field;
  const {
    suggest,
    suggestOnFocus,
    scan: textOfCode,
    clearable,
  } = field.kind === 'text' ? field : {};
  const unit = typeof field.unit === 'function' ? field.unit(values) : field.unit;
  const latest = useLatest(value);
  const verifiedText = useRef(value);
  const [checks, setChecks] = useState(0);
  useCountAsUpload(checks > 0);

  // Pasted numbers and codes lose their blanks before they are cut off here. Other texts have `maxLength` instead,
  // because input methods type letters first.
  const isCode = !!(verify || textOfCode);
  const isText = field.kind === 'text' && !isCode;
  const isFull = String(value ?? '').length === field.max;
  function changeText(enteredText: string) {
    const typedText = isCode ? enteredText.trim() : enteredText;
    // A digit in the middle of a complete number would push out the last one.
    if (!isText && isFull && typedText.length > Number(field.max)) return;
    const text = isText ? typedText : typedText.slice(0, field.max);
    latest.current = text;
    if (text !== value) verifiedText.current = undefined;
    setValue(text);
    return text.length === field.max && verifyText(text);
  }
  async function verifyText(text: string) {
    if (!verify || text === verifiedText.current) return;
    verifiedText.current = text;
    const isCurrent = () => latest.current === text;
    setChecks(running => running + 1);
    try {
      const changes = await verify({ ...values, [field.key]: text });
      if (isCurrent()) set(changes);
    } catch (failure) {
      if (!isCurrent()) return;
      verifiedText.current = undefined;
      showFailure(failure);
    } finally {
      setChecks(running => running - 1);
    }
  }
  function handleBlur() {
    const text = String(value ?? '');
    if (field.tidy) setValue(field.tidy(text));
    if (!field.max) verifyText(text);
  }
  async function scanCode() {
    const code = await scan();
    if (!code || !textOfCode) return;
    const text = textOfCode(code).slice(0, field.max);
    await (changeText(text) || verifyText(text));
  }
  return (
    <TextLine
      field={field}
      text={String(value ?? '')}
      disabled={disabled}
      maxLength={isText ? field.max : undefined}
      onType={changeText}
      onBlur={handleBlur}
      suggestOnFocus={suggestOnFocus}
      suggest={suggest && (async text => (await suggest(text)).map(name => ({ key: name, name })))}
      onPick={({ name }) => setValue(name)}
      right={
        (unit && <Text style={[s.ml(6), s.fSize(14), s.color(palette.body)]}>{unit}</Text>) ||
        (textOfCode && (
          <Button
            accessibilityLabel={`扫描${field.label}`}
            onPress={scanCode}
            style={[s.pl(10), s.ptb(12)]}
          >
            <IconSvg type="saoyisao" width={20} height={20} newfill={palette.body} />
          </Button>
        )) ||
        (clearable && !!value && (
          <Mark label={`清空${field.label}`} icon="iconqingchu" onPress={() => changeText('')} />
        ))
      }
    />
  );
}

export const Find = ({ field, values, value, disabled, setValue }: ControlProps<'find'>) => (
  <TextLine
    field={field}
    text={(value as Option | undefined)?.name ?? ''}
    disabled={disabled}
    onType={name => setValue({ key: '', name })}
    suggest={text => field.find(text, values)}
    onPick={setValue}
  />
);
