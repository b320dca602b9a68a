import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { TextInput } from '../../core/controls/TextInput';
import { palette } from '../../core/palette';
import type { FilterField } from './fields';
import type { DrawerLook } from './look';

/** Functions that the fields call, and the drawer's style. */
export interface Form {
  look: DrawerLook;
  change: (field: FilterField, changes: Partial<FilterField>) => void;
  choose: (field: FilterField, option: NonNullable<FilterField['data']>[number]) => void;
  /** Called when a group's head is tapped. */
  toggle: (field: FilterField) => void;
  /** Loads the options whose names contain the text. */
  search?: (field: FilterField, text: string) => void;
  retry: (field: FilterField) => void;
  /** Renders again after a custom field has changed fields in place. */
  redraw: () => void;
}

export interface FilterBlockProps {
  field: FilterField;
  form: Form;
}

export const Label = ({ field, form }: FilterBlockProps) => (
  <Text style={[s.fSize(14), s.fWeight('500'), s.color(form.look.label), s.lh(36)]}>
    {field.name}
  </Text>
);

interface HeadProps extends FilterBlockProps {
  open?: boolean;
  chosen?: string;
  arrow?: boolean;
  onPress?: () => void;
}

/** A group's head: its name, what is chosen, and whether it is open. */
export function FilterHead(props: HeadProps) {
  const { field, form, open = !!field.open, chosen = '', arrow = true } = props;
  const [up, down] = form.look.arrows;
  return (
    <Button
      aria-expanded={open}
      style={[s.udr, s.uac, s.minh(40)]}
      onPress={props.onPress ?? (() => form.toggle(field))}
    >
      <Label field={field} form={form} />
      <Text
        numberOfLines={1}
        style={[s.uf1, s.ml(12), s.utxr, s.fSize(12), s.color(form.look.chosen.text)]}
      >
        {chosen}
      </Text>
      {arrow && (
        <IconSvg type={open ? up : down} width={14} height={14} style={s.ml(4)} newfill="#AAAAAA" />
      )}
    </Button>
  );
}
interface BoxProps {
  value: string;
  onChange: (text: string) => void;
  onClear: () => void;
  /** The name for screen readers. */
  label: string;
  placeholder?: string;
  numeric?: boolean;
  clearIcon?: string;
}

/** A text field with a button that clears it. */
export const InputBox = (props: BoxProps) => (
  <View style={[s.uf1, s.udr, s.uac, s.h(40), s.radiusA(6), s.bgColor('#F7F7F7')]}>
    <TextInput
      accessibilityLabel={props.label}
      value={props.value}
      onChangeText={props.onChange}
      placeholder={props.placeholder}
      placeholderTextColor="#AAAAAA"
      keyboardType={props.numeric ? 'numeric' : 'default'}
      style={[s.uf1, s.h100, s.minw(0), s.pl(12), s.ptb(0), s.fSize(13), s.color(palette.ink)]}
    />
    {!!props.value && (
      <Button
        accessibilityLabel="清空"
        style={[s.w(36), s.h100, s.uac, s.ujc]}
        onPress={props.onClear}
      >
        <IconSvg type={props.clearIcon ?? 'fail'} width={14} height={14} newfill={palette.idle} />
      </Button>
    )}
  </View>
);

export const Block = ({ children }: { children: ReactNode }) => (
  <View style={[s.plr(12), s.pt(8)]}>{children}</View>
);
