import { useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { ActivityIndicator } from '../../core/kit';
import { palette } from '../../core/palette';
import { Chips } from './Chips';
import { hasMany, OptionSheet } from './OptionSheet';
import { Block, type FilterBlockProps, FilterHead } from './parts';
import { chosen } from './working';

/** In place of the options: they are on their way, did not come, or there are none. */
function Waiting({ field, form }: FilterBlockProps) {
  if (field.loading) {
    return (
      <View style={[s.h(40), s.uas, s.ujc]}>
        <ActivityIndicator size="small" />
      </View>
    );
  }
  if (!field.failure) {
    return <Text style={[s.fSize(12), s.lh(40), s.color(palette.muted)]}>暂无可选项</Text>;
  }
  return (
    <Button style={[s.minh(40), s.udr, s.uac]} onPress={() => form.retry(field)}>
      <Text style={[s.fSize(12), s.color(palette.muted)]}>{field.failure}，</Text>
      <Text style={[s.fSize(12), s.color(form.look.chosen.text)]}>点击重试</Text>
    </Button>
  );
}

/** A question with options to choose from: one or none of a "radio" field, any number of others. */
export function OptionGroup({ field, form }: FilterBlockProps) {
  const [searching, setSearching] = useState(false);
  const names = chosen(field).map(option => option.name);
  const asked = field.loading !== undefined && !field.data?.length;
  const open = !!field.open && (asked || !!field.data?.length);
  const answered = field.loading === false && !field.failure;
  if (searching || (hasMany(field) && (answered || field.data?.length))) {
    return (
      <Block>
        <FilterHead
          field={field}
          form={form}
          open={false}
          chosen={names.join()}
          onPress={() => setSearching(true)}
        />
        {searching && <OptionSheet field={field} form={form} onClose={() => setSearching(false)} />}
      </Block>
    );
  }
  return (
    <Block>
      <FilterHead field={field} form={form} open={open} chosen={names.join()} />
      {open && asked && <Waiting field={field} form={form} />}
      {open && !asked && (
        <Chips
          role={field.type === 'radio' ? 'radio' : 'checkbox'}
          options={field.data ?? []}
          isChosen={option => !!option.value}
          onPress={option => form.choose(field, option)}
          look={form.look}
        />
      )}
    </Block>
  );
}
