import { Switch, View } from 'react-native';
import type { Option } from '../../../api/options';
import { AtomicStyles as s } from '../../../core/AtomicStyles';
import { Button } from '../../../core/controls/Button';
import { IconSvg } from '../../../core/controls/IconSvg';
import { Text } from '../../../core/controls/Text';
import { TextInput } from '../../../core/controls/TextInput';
import { choose, chooseSeveral } from '../../../core/popups/dialogs';
import { cleaned, type Field } from './fields';

interface Props<V> {
  field: Field<V>;
  values: V;
  set: (changes: Partial<V>) => void;
}

const dark = '#262626';
const pale = '#A9AEB8';

const keyboards = { digits: 'number-pad', phone: 'phone-pad', amount: 'decimal-pad' } as const;

function Input<V>({ field, values, set }: Props<V>) {
  const { kind, key, label } = field;
  const disabled = !!field.disabled?.(values);
  const long = kind === 'long';
  return (
    <TextInput
      accessibilityLabel={label}
      value={String(values[key] ?? '')}
      onChangeText={text => set({ [key]: cleaned(kind, text) } as Partial<V>)}
      editable={!disabled}
      placeholder={disabled ? '' : (field.placeholder ?? '请输入')}
      placeholderTextColor={pale}
      keyboardType={kind in keyboards ? keyboards[kind as keyof typeof keyboards] : 'default'}
      maxLength={'max' in field ? field.max : undefined}
      multiline={long}
      style={[
        s.fSize(14),
        s.color(disabled ? pale : dark),
        long ? [s.minh(72), s.lh(20), s.utxvt] : [s.uf1, s.minh(44), s.utxr],
      ]}
    />
  );
}

/** A value that a sheet or another page gives. */
function Picked<V>({
  text,
  field,
  values,
  onPress,
}: Props<V> & { text: string; onPress(): unknown }) {
  const disabled = !!field.disabled?.(values);
  return (
    <Button
      accessibilityLabel={field.label}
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
          s.color(text && !disabled ? dark : pale),
        ]}
      >
        {text || (field.placeholder ?? '请选择')}
      </Text>
      {!disabled && <IconSvg type="iconjinru1" width={16} height={16} newfill={pale} />}
    </Button>
  );
}

const Chips = ({
  options,
  chosen,
  onPick,
}: {
  options: Option[];
  chosen?: Option;
  onPick(option: Option): void;
}) => (
  <View accessibilityRole="radiogroup" style={[s.uf1, s.udr, s.uWrap, s.uje, { gap: 8 }]}>
    {options.map(option => {
      const on = option.key === chosen?.key;
      return (
        <Button
          key={option.key}
          accessibilityRole="radio"
          accessibilityState={{ checked: on }}
          onPress={() => onPick(option)}
          style={[
            s.h(32),
            s.plr(14),
            s.ujc,
            s.radiusA(16),
            s.ba(1),
            s.bdColor(on ? '#00AAA6' : '#F2F3F5'),
            s.bgColor(on ? '#ECF8F8' : '#F2F3F5'),
          ]}
        >
          <Text style={[s.fSize(13), s.color(on ? '#00AAA6' : dark)]}>{option.name}</Text>
        </Button>
      );
    })}
  </View>
);

function Control<V>(props: Props<V>) {
  const { field, values, set } = props;
  const { key, label } = field;
  const give = (value: unknown) => set({ [key]: value } as Partial<V>);
  switch (field.kind) {
    case 'own':
      return <View style={s.uf1}>{field.draw(values, set)}</View>;
    case 'switch':
      return (
        <View style={[s.uf1, s.uae]}>
          <Switch
            accessibilityLabel={label}
            value={!!values[key]}
            onValueChange={give}
            disabled={!!field.disabled?.(values)}
            trackColor={{ true: '#00AAA6', false: '#C9CDD4' }}
            thumbColor="#fff"
          />
        </View>
      );
    case 'pick': {
      const pick = async () => {
        const picked = await field.pick(values);
        if (picked !== undefined) give(picked);
      };
      return <Picked {...props} text={field.text(values)} onPress={pick} />;
    }
    case 'chips':
      return (
        <Chips
          options={Array.isArray(field.options) ? field.options : []}
          chosen={values[key] as Option | undefined}
          onPick={give}
        />
      );
    case 'choice':
    case 'choices': {
      const { kind, options, search } = field;
      const chosen = values[key] as Option | Option[] | undefined;
      const names = [chosen ?? []].flat().map(option => option.name);
      const pick = async () => {
        const list = Array.isArray(options) ? options : await options(values);
        const picked =
          kind === 'choice'
            ? await choose(label, list, { selected: chosen as Option | undefined, search })
            : await chooseSeveral(label, list, { selected: chosen as Option[] | undefined });
        if (picked) give(picked);
      };
      return <Picked {...props} text={names.join('、')} onPress={pick} />;
    }
    default:
      return <Input {...props} />;
  }
}

/** One question of a form, with the control that its kind asks for. */
export function FieldRow<V>(props: Props<V>) {
  const { field, values } = props;
  const long = field.kind === 'long';
  const typed = String(values[field.key] ?? '').length;
  return (
    <View
      style={[
        s.plr(12),
        s.minh(48),
        s.bb(0.5),
        s.bdColor('#F2F3F5'),
        long ? s.ptb(12) : [s.udr, s.uac],
      ]}
    >
      <View style={[s.udr, s.ujb, long ? s.mb(4) : s.mr(12)]}>
        <Text style={[s.fSize(14), s.color(dark)]}>
          {field.label}
          {field.required && <Text style={s.color('#D9161C')}> *</Text>}
        </Text>
        {long && (
          <Text style={[s.fSize(12), s.color(pale)]}>
            {typed}/{field.max}
          </Text>
        )}
      </View>
      <Control {...props} />
    </View>
  );
}
