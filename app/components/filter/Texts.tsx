import { useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { useSuggestions } from '../suggest/useSuggestions';
import type { FilterField } from './fields';
import { Block, type FilterBlockProps, InputBox, Label } from './parts';

const textOf = ({ value }: FilterField) => String(value ?? '');

export const Input = ({ field, form }: FilterBlockProps) => (
  <Block>
    <Label field={field} form={form} />
    <View style={s.udr}>
      <InputBox
        label={field.name}
        value={textOf(field)}
        placeholder={field.placeholder}
        onChange={value => form.change(field, { value })}
        onClear={() => form.change(field, { value: '' })}
      />
    </View>
  </Block>
);

const noSuggestions: string[] = [];

export function SearchInput({ field, form }: FilterBlockProps) {
  const text = textOf(field);
  const { answer, rememberChoice: take } = useSuggestions(
    {
      text,
      min: 1,
      skipsInitialText: true,
      load: async searchText => field.searchMethod?.(searchText),
    },
    noSuggestions,
  );
  const [picked, setPicked] = useState(text);
  const change = (value: string, searchValue = '') => {
    take(searchValue);
    setPicked(searchValue);
    form.change(field, { value, searchValue });
  };
  return (
    <Block>
      <Label field={field} form={form} />
      <View style={s.udr}>
        <InputBox
          label={field.name}
          value={textOf(field)}
          placeholder={field.placeholder}
          clearIcon="iconqingchu"
          onChange={change}
          onClear={() => change('')}
        />
      </View>
      {text !== picked &&
        answer.map(text => (
          <Button
            key={text}
            style={[s.minh(40), s.ujc, s.plr(12), s.bb(0.5), s.bdColor('#EEEEEE')]}
            onPress={() => change(text, text)}
          >
            <Text style={[s.fSize(13), s.color(palette.ink)]}>{text}</Text>
          </Button>
        ))}
    </Block>
  );
}

/** Two numbers. Texts with other characters than digits are ignored. */
export function NumberRange({ field, form }: FilterBlockProps) {
  const input = (name: 'start' | 'end', label: string) => (
    <InputBox
      numeric
      label={`${field.name}，${label}`}
      value={String(field[name] ?? '')}
      placeholder="请输入"
      onChange={text => /^\d+$/.test(text) && form.change(field, { [name]: text })}
      onClear={() => form.change(field, { [name]: '' })}
    />
  );
  return (
    <Block>
      <Label field={field} form={form} />
      <View style={[s.udr, s.uac]}>
        {input('start', '最小')}
        <View style={[s.w(8), s.h_(1), s.mlr(8), s.bgColor('#AAAAAA')]} />
        {input('end', '最大')}
      </View>
    </Block>
  );
}
