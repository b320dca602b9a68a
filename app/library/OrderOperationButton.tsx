import { useRef, useState } from 'react';
import { View, type ViewInstance } from 'react-native';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { Button } from '../core/controls/Button';
import { Text } from '../core/controls/Text';
import { Modal } from '../core/kit';
import { palette } from '../core/palette';

interface OrderOperation {
  title: string;
  code: string | number;
  /** Whether it applies to this order. */
  show?: boolean;
  borderColor?: string;
  textColor?: string;
}

interface Props {
  list?: OrderOperation[];
  clickCallBack: (operation: OrderOperation) => unknown;
}

const buttons = 3;
const rowHeight = s.h(42).height;
/** So near to its lower edge the screen may be the system's. */
const edge = 60;

interface MenuProps {
  operations: OrderOperation[];
  /** Where it hangs; nothing while it is closed. */
  anchor?: { x: number; top: number; bottom: number };
  onClose: () => void;
  onPick: (operation: OrderOperation) => void;
}

/** Opens below the button, or above it at the end of the screen. */
function Menu({ operations, anchor, onClose, onPick }: MenuProps) {
  if (!anchor) return null;
  const height = operations.length * rowHeight;
  const fits = anchor.bottom + height < s.winh - edge;
  return (
    <Modal visible maskClosable animationType="none" title="更多" onClose={onClose}>
      <View
        style={[
          s.upa,
          s.w(110),
          s.radiusA(8),
          s.uof,
          s.bgColor('#fff'),
          { left: anchor.x, top: fits ? anchor.bottom : anchor.top - height },
        ]}
      >
        {operations.map((operation, index) => (
          <Button
            key={operation.code}
            onPress={() => onPick(operation)}
            style={[s.h(42), s.uac, s.ujc, index > 0 && [s.bt(0.5), s.bdColor('#EEEEEE')]]}
          >
            <Text style={[s.fSize(14), s.color(palette.ink)]}>{operation.title}</Text>
          </Button>
        ))}
      </View>
    </Modal>
  );
}

/**
 * What can be done with an order: three buttons, and the rest behind "更多".
 * @deprecated Use `Actions`.
 */
export function OrderOperationButton({ list = [], clickCallBack }: Props) {
  const more = useRef<ViewInstance>(null);
  const [anchor, setAnchor] = useState<MenuProps['anchor']>();
  const shown = list.filter(operation => operation.show);
  const hidden = shown.slice(buttons);
  if (!shown.length) return null;

  const open = () =>
    more.current?.measureInWindow((x, y, _, height) =>
      setAnchor({ x, top: y, bottom: y + height }),
    );
  return (
    <View style={[s.udr, s.uac]}>
      {hidden.length > 0 && (
        <View ref={more} collapsable={false}>
          <Button aria-expanded={!!anchor} style={[s.h(40), s.ujc, s.pr(8)]} onPress={open}>
            <Text style={[s.fSize(14), s.color('#777777')]}>更多</Text>
          </Button>
        </View>
      )}
      <View style={[s.uf1, s.udr, s.uje, { gap: 8 }]}>
        {shown.slice(0, buttons).map(operation => (
          <Button
            key={operation.code}
            style={[s.ptb(4), s.w(84), { flexShrink: 1 }]}
            onPress={() => clickCallBack(operation)}
          >
            <View
              style={[
                s.h(32),
                s.radiusA(16),
                s.uac,
                s.ujc,
                s.ba(0.5),
                s.bdColor(operation.borderColor ?? '#CCCCCC'),
              ]}
            >
              <Text
                numberOfLines={1}
                style={[s.fSize(14), s.color(operation.textColor ?? palette.ink)]}
              >
                {operation.title}
              </Text>
            </View>
          </Button>
        ))}
      </View>
      <Menu
        operations={hidden}
        anchor={anchor}
        onClose={() => setAnchor(undefined)}
        onPick={operation => {
          setAnchor(undefined);
          return clickCallBack(operation);
        }}
      />
    </View>
  );
}
