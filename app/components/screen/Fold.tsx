import { type ReactNode, useState } from 'react';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

interface Props {
  open?: boolean;
  /** The texts of the closed and of the open button. */
  more?: string;
  less?: string;
  onPress: () => unknown;
}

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

/** The first few items, and a button that shows the others if there are any. */
export function useFold<T>(
  items: T[],
  count: number,
  { open: initiallyOpen, ...texts }: Omit<Props, 'onPress'> = {},
): { shown: T[]; fold: ReactNode } {
  const [open, setOpen] = useState(!!initiallyOpen);
  return {
    shown: open ? items : items.slice(0, count),
    fold: items.length > count && <Fold {...texts} open={open} onPress={() => setOpen(!open)} />,
  };
}
