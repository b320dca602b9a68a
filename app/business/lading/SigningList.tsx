import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { type ListProps, ListScreen } from '../../components/screen/ListScreen';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { useOnChange } from '../../core/frames/useOnChange';
import { palette } from '../../core/palette';
import { ShownError } from '../../core/ShownError';
import type { LadingOf } from './lines';
import { noCarrier, signLading } from './signLading';

/** So long after the last movement the entry is still offered. */
const patience = 5000;

interface EntryProps {
  /** Offers it, for a while. */
  ref: Ref<() => void>;
  onPress: () => void;
}

/** Hangs over the bottom of the list while it is scrolled. */
function Entry({ ref, onPress }: EntryProps) {
  const [seen, setSeen] = useState(0);
  useImperativeHandle(ref, () => () => setSeen(Date.now()));
  useOnChange([seen], () => {
    const timer = setTimeout(() => setSeen(0), patience);
    return () => clearTimeout(timer);
  });
  if (!seen) return null;
  return (
    <Button
      onPress={onPress}
      style={[
        ...[s.upa, s.left(12), s.right(70), s.bottom(15), s.h(42), s.radiusA(21)],
        ...[s.udr, s.uac, s.ujc, s.bgColor(palette.accent)],
        { boxShadow: '0 2px 10px rgba(0, 0, 0, .14)' },
      ]}
    >
      <Text style={[s.fSize(14), s.fWeight('500'), s.color('#fff')]}>去签署自提委托书</Text>
      <IconSvg type="new_right_arrow_icon" width={12} height={12} newfill="#fff" style={s.ml(4)} />
    </Button>
  );
}

interface Props<Row> extends ListProps<Row> {
  /** Which documents its rows are. */
  of: LadingOf;
  /** Why some rows can't be signed for yet. */
  refuse?: (rows: Row[]) => string | undefined;
}

/**
 * A list of documents whose goods are picked up with a power of attorney. Several can be signed for
 * together; meanwhile `load` is given `signing`, and nothing that the user has chosen.
 */
export function SigningList<Row extends object>({ of, refuse, ...list }: Props<Row>) {
  const [signing, setSigning] = useState(false);
  const offer = useRef<() => void>(null);
  const carrier = useRef(noCarrier);

  async function sign(rows: Row[]) {
    const reason = refuse?.(rows);
    if (reason) throw new ShownError(reason);
    if (await signLading(of, rows, carrier)) setSigning(false);
  }
  return (
    <View style={s.uf1}>
      <ListScreen<Row>
        {...list}
        instead={signing ? { signing } : undefined}
        batch={
          signing
            ? {
                actions: [
                  { label: '取消', always: true, run: () => setSigning(false) },
                  { label: '批量签署', none: '请选择需要签署的订单！', send: sign, inPlace: true },
                ],
              }
            : list.batch
        }
        onScroll={offset => {
          if (offset > 0) offer.current?.();
          list.onScroll?.(offset);
        }}
      />
      {!signing && <Entry ref={offer} onPress={() => setSigning(true)} />}
    </View>
  );
}
