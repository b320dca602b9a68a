import { useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { Button } from '../controls/Button';
import { IconSvg } from '../controls/IconSvg';
import { Text } from '../controls/Text';
import { palette } from '../palette';

/** A value with at least this height is long enough to be collapsed. */
const longHeight = 82;

interface Props {
  title: string;
  required?: boolean;
  content?: string;
  /** How many lines are shown of a collapsed value. */
  numLines: number;
  disabled?: boolean;
  showBorder?: boolean;
  clickCallBack?: () => unknown;
  deleteCallBack?: () => unknown;
}

/** Collapses a long text after its full height was measured. */
function useCollapse(content: string) {
  const [state, setState] = useState({ content: '', isLong: false, open: false });
  const isMeasured = state.content === content;
  return {
    isLong: isMeasured && state.isLong,
    open: !isMeasured || state.open,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) =>
      isMeasured ||
      setState({ content, isLong: nativeEvent.layout.height >= longHeight, open: false }),
    toggle: () => setState({ ...state, open: !state.open }),
  };
}

const Title = ({ title, required }: Props) => (
  <Text style={[s.fSize(14), s.color(palette.ink), s.fWeight('500')]}>
    {title}
    {required && <Text style={s.color(palette.alert)}> *</Text>}
  </Text>
);

const Clear = ({ onPress }: { onPress?: () => unknown }) => (
  <Button onPress={onPress} style={[s.udr, s.uac, s.h(40), s.pl(12)]}>
    <IconSvg type="orderDel" width={13} height={15.45} newfill="#ccc" />
    <Text style={[s.ml(4), s.fSize(13), s.color('#777')]}>清空</Text>
  </Button>
);

/** A row of a form for several chosen items, whose text may be long. */
export function MultiSelectText(props: Props) {
  const { content = '', numLines, disabled, showBorder, clickCallBack, deleteCallBack } = props;
  const { isLong, open, onLayout, toggle } = useCollapse(content);
  const arrow = s.w(20).width;

  return (
    <View style={[s.pr(12), s.pb(12), showBorder && [s.bb(0.5), s.bdColor('#EEEEEE')]]}>
      <View style={[s.minh(40), s.udr, s.uac, s.ujb]}>
        <Title {...props} />
        {!disabled && <Clear onPress={deleteCallBack} />}
      </View>
      <View>
        <Button
          disabled={disabled}
          onPress={clickCallBack}
          style={[
            s.udr,
            s.uac,
            s.bgColor('#F7F7F7'),
            s.radiusA(6),
            s.ptb(12),
            s.pl(8),
            s.pr(disabled ? 24 : 4),
          ]}
        >
          <Text
            onLayout={onLayout}
            numberOfLines={open ? 0 : numLines}
            style={[
              s.uf1,
              s.fSize(14),
              s.lh(20),
              s.color(content && !disabled ? palette.ink : '#aaa'),
            ]}
          >
            {content || (disabled ? '暂无数据' : '请选择')}
          </Text>
          {!disabled && <IconSvg type="iconjinru1" width={arrow} height={arrow} newfill="#AAA" />}
        </Button>
        {isLong && (
          <Button
            accessibilityLabel={open ? '收起' : '展开'}
            onPress={toggle}
            style={[s.upa, s.bottom(0), s.right(0), s.w(40), s.h(40), s.uac, s.ujc]}
          >
            <IconSvg type={open ? 'new_retract_icon' : 'new_expand_icon'} width={14} height={14} />
          </Button>
        )}
      </View>
    </View>
  );
}
