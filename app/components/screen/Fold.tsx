import { type ReactNode, useState } from 'react';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

interface Props {
  open?: boolean;
  /** What opens it, and what puts it away again. */
  more?: string;
  less?: string;
  onPress: () => unknown;
}

/** Shows what is folded away, and folds it again. */
export const Fold = ({ open, more = '展开', less = '收起', onPress }: Props) => (
  <Button
    aria-expanded={!!open}
    onPress={onPress}
    style={[s.minh(40), s.minw(44), s.udr, s.uac, s.ujc]}
  >
    <Text style={[s.fSize(13), s.color(palette.accent)]}>{open ? less : more}</Text>
    <IconSvg
      type={open ? 'new_iconshaixuanUp' : 'new_iconshaixuanDown'}
      width={12}
      height={12}
      style={s.ml(2)}
      newfill={palette.accent}
    />
  </Button>
);

/** The first few of many, and what shows the others; that is nothing where there are no others. */
export function useFold<T>(
  all: T[],
  few: number,
  { open: begun, ...words }: Omit<Props, 'onPress'> = {},
): { shown: T[]; fold: ReactNode } {
  const [open, setOpen] = useState(!!begun);
  return {
    shown: open ? all : all.slice(0, few),
    fold: all.length > few && <Fold {...words} open={open} onPress={() => setOpen(!open)} />,
  };
}
