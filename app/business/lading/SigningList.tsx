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
import type { LadingSource } from './ladingLines';
import { noCarrier, signLading } from './signLading';

/** How long the button stays after the last scroll movement, in milliseconds. */
const hideDelay = 5000;
/** No row is lower than this, in points. */
const minRowHeight = 200;

interface EntryProps {
  /** Shows the button for a while. */
  ref: Ref<() => void>;
  onPress: () => void;
}

/** Floats over the bottom of the list while the user scrolls. */
function SignButton({ ref, onPress }: EntryProps) {
  const [lastScroll, setLastScroll] = useState(0);
  useImperativeHandle(ref, () => () => setLastScroll(Date.now()));
  useOnChange([lastScroll], () => {
    const timer = setTimeout(() => setLastScroll(0), hideDelay);
    return () => clearTimeout(timer);
  });
  if (!lastScroll) return null;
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
  /** The kind of documents in the rows. */
  source: LadingSource;
  /** Returns a message if some rows can't be signed for yet. */
  refuse?: (rows: Row[]) => string | undefined;
}

/**
 * A list of documents whose goods are picked up with a power of attorney. The user can sign for
 * several of them together. Meanwhile `load` gets `signing` instead of the user's filters.
 */
export function SigningList<Row extends object>({ source, refuse, ...list }: Props<Row>) {
  const [signing, setSigning] = useState(false);
  const showButton = useRef<() => void>(null);
  const carrier = useRef(noCarrier);

  async function sign(rows: Row[]) {
    const reason = refuse?.(rows);
    if (reason) throw new ShownError(reason);
    if (await signLading(source, rows, carrier)) setSigning(false);
  }
  return (
    <View style={s.uf1}>
      <ListScreen<Row>
        {...list}
        fixedTerms={signing ? { signing } : undefined}
        batch={
          signing
            ? {
                actions: [
                  { label: '取消', always: true, run: () => setSigning(false) },
                  {
                    label: '批量签署',
                    emptyMessage: '请选择需要签署的订单！',
                    send: sign,
                    inPlace: true,
                  },
                ],
              }
            : list.batch
        }
        onScroll={offset => {
          if (offset > 0) showButton.current?.();
          list.onScroll?.(offset);
        }}
        onFresh={page => {
          const { length } = page.list;
          // Rows that all fit on the page can't be scrolled.
          if (length && length * minRowHeight < s.winh) showButton.current?.();
          list.onFresh?.(page);
        }}
      />
      {!signing && <SignButton ref={showButton} onPress={() => setSigning(true)} />}
    </View>
  );
}
