import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import type { FilterField } from './fields';
import { Block, type BlockProps, Box, Label } from './parts';

const textOf = ({ value }: FilterField) => String(value ?? '');

export const Input = ({ field, form }: BlockProps) => (
  <Block>
    <Label field={field} form={form} />
    <View style={s.udr}>
      <Box
        label={field.name}
        value={textOf(field)}
        placeholder={field.placeholder}
        onChange={value => form.change(field, { value })}
        onClear={() => form.change(field, { value: '' })}
      />
    </View>
  </Block>
);

/** Suggestions for the newest text; an older text's never come back. */
function useSuggestions(search: FilterField['searchMethod']) {
  const [list, setList] = useState<string[]>([]);
  const turn = useRef(0);
  useEffect(
    () => () => {
      turn.current++;
    },
    [],
  );
  async function ask(text: string) {
    const mine = ++turn.current;
    if (!text || !search) return setList([]);
    try {
      const found = await search(text);
      if (mine === turn.current && found) setList(found);
    } catch {
      // The text itself can still be searched for.
    }
  }
  return { list, ask };
}

export function SearchInput({ field, form }: BlockProps) {
  const { list, ask } = useSuggestions(field.searchMethod);
  function change(value: string, searchValue = '') {
    form.change(field, { value, searchValue });
    ask(searchValue ? '' : value);
  }
  return (
    <Block>
      <Label field={field} form={form} />
      <View style={s.udr}>
        <Box
          label={field.name}
          value={textOf(field)}
          placeholder={field.placeholder}
          clearIcon="iconqingchu"
          onChange={change}
          onClear={() => change('')}
        />
      </View>
      {!!textOf(field) &&
        list.map(text => (
          <Button
            key={text}
            style={[s.minh(40), s.ujc, s.plr(12), s.bb(0.5), s.bdColor('#EEEEEE')]}
            onPress={() => change(text, text)}
          >
            <Text style={[s.fSize(13), s.color('#262626')]}>{text}</Text>
          </Button>
        ))}
    </Block>
  );
}

/** Two numbers of digits only. */
export function NumberRange({ field, form }: BlockProps) {
  const side = (name: 'start' | 'end', label: string) => (
    <Box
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
        {side('start', '最小')}
        <View style={[s.w(8), s.h_(1), s.mlr(8), s.bgColor('#AAAAAA')]} />
        {side('end', '最大')}
      </View>
    </Block>
  );
}
