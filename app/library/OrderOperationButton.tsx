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

const maxButtons = 3;
const rowHeight = s.h(42).height;
/** The system's own controls may cover this much of the screen's bottom. */
const systemBarHeight = 60;

interface MenuProps {
  operations: OrderOperation[];
  /** The position of the button that opens the menu. Undefined while the menu is closed. */
  anchor?: { x: number; top: number; bottom: number };
  onClose: () => void;
  onPick: (operation: OrderOperation) => void;
}

/** Opens below the button, or above it at the end of the screen. */
function Menu({ operations, anchor, onClose, onPick }: MenuProps) {
  if (!anchor) return null;
  const height = operations.length * rowHeight;
  const fitsBelow = anchor.bottom + height < s.winh - systemBarHeight;
  return (
    <Modal visible maskClosable animationType="none" title="更多" onClose={onClose}>
      <View
        style={[
          s.upa,
          s.w(110),
          s.radiusA(8),
          s.uof,
          s.bgColor('#fff'),
          { left: anchor.x, top: fitsBelow ? anchor.bottom : anchor.top - height },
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
 * An order's actions: up to three buttons, and a menu "更多" with the others.
 * @deprecated Use `Actions`.
 */
export function OrderOperationButton({ list = [], clickCallBack }: Props) {
  const moreButton = useRef<ViewInstance>(null);
  const [anchor, setAnchor] = useState<MenuProps['anchor']>();
  const visibleOperations = list.filter(operation => operation.show);
  const menuOperations = visibleOperations.slice(maxButtons);
  if (!visibleOperations.length) return null;

  const open = () =>
    moreButton.current?.measureInWindow((x, y, _, height) =>
      setAnchor({ x, top: y, bottom: y + height }),
    );
  return (
    <View style={[s.udr, s.uac]}>
      {menuOperations.length > 0 && (
        <View ref={moreButton} collapsable={false}>
          <Button aria-expanded={!!anchor} style={[s.h(40), s.ujc, s.pr(8)]} onPress={open}>
            <Text style={[s.fSize(14), s.color('#777777')]}>更多</Text>
          </Button>
        </View>
      )}
      <View style={[s.uf1, s.udr, s.uje, { gap: 8 }]}>
        {visibleOperations.slice(0, maxButtons).map(operation => (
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
        operations={menuOperations}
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
