import type { ReactNode } from 'react';
import { AtomicStyles as s } from '../AtomicStyles';
import { ModalFrame } from './Modal';

interface Props {
  open?: boolean;
  /** The content of the drawer. The children are the page that it covers. */
  sidebar?: ReactNode;
  position?: 'left' | 'right';
  drawerWidth?: number;
  onOpenChange?: (open: boolean) => void;
  children?: ReactNode;
}

export const Drawer = (props: Props) => (
  <>
    {props.children}
    <ModalFrame
      popup
      maskClosable
      visible={!!props.open}
      animationType={props.position === 'right' ? 'slide-left' : 'slide-right'}
      onClose={() => props.onOpenChange?.(false)}
      style={s.w_(props.drawerWidth ?? 300)}
    >
      {props.sidebar}
    </ModalFrame>
  </>
);
