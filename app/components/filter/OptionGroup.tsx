/*
 * Draws a field that is answered by picking options: as chips below its head or, for a long list,
 * in a sheet that the head opens. Chips report a press to `form.choose`, and the choice comes back
 * in the `value` of each option, so the only local state is whether the sheet is open.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { ActivityIndicator } from '../../core/kit';
import { palette } from '../../core/palette';
import { Chips } from './Chips';
import { chosenOptions } from './fieldState';
import { hasMany, OptionSheet } from './OptionSheet';
import { Block, type FilterBlockProps, FilterHead } from './parts';

/** Shown while options are loading, after a failure, and if there are none. */
function NoOptions({ field, form }: FilterBlockProps) {
  // Comes before the check for a failure, so loading shows the spinner even if an earlier message
  // is still set.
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

/** A field with options. A "radio" field allows only one choice. */
export function OptionGroup({ field, form }: FilterBlockProps) {
  const [isSearching, setIsSearching] = useState(false);
  const names = chosenOptions(field).map(option => option.name);
  // `loading` is undefined for a field that has no loading state. Without options, such a field
  // shows no message and stays closed, while true or false leads to `NoOptions`.
  const isEmpty = field.loading !== undefined && !field.data?.length;
  const open = !!field.open && (isEmpty || !!field.data?.length);
  const isLoaded = field.loading === false && !field.failure;
  // `isSearching` comes first because a search may shrink the list; otherwise the sheet would
  // disappear while the user types. A long field that is still loading or has failed without any
  // data stays out of this branch, so its spinner or retry button appears below the head.
  if (isSearching || (hasMany(field) && (isLoaded || field.data?.length))) {
    return (
      <Block>
        <FilterHead
          field={field}
          form={form}
          open={false}
          chosen={names.join()}
          onPress={() => setIsSearching(true)}
        />
        {isSearching && (
          <OptionSheet field={field} form={form} onClose={() => setIsSearching(false)} />
        )}
      </Block>
    );
  }
  return (
    <Block>
      <FilterHead field={field} form={form} open={open} chosen={names.join()} />
      {open && isEmpty && <NoOptions field={field} form={form} />}
      {open && !isEmpty && (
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
