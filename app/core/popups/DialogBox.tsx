import type { ReactNode, Ref } from 'react';
import { ScrollView, View } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { Button } from '../controls/Button';
import { Text } from '../controls/Text';
import { isImpatientTap } from '../kit/SecondTap';
import { palette } from '../palette';
import { PopupHeader } from './PopupHeader';

interface DialogAction {
  label: string;
  onPress?: () => unknown;
  main?: boolean;
  /** Presses the button from code. */
  trigger?: Ref<() => void>;
}

const Action = ({ label, main, isInRow, ...press }: DialogAction & { isInRow: boolean }) => (
  <Button
    {...press}
    style={[
      isInRow && s.uf1,
      s.h(49),
      s.uac,
      s.ujc,
      main ? s.bgColor(palette.accent) : [s.bt(0.8), s.bdColor('#e8e8e8')],
    ]}
  >
    <Text style={[s.fSize(16), s.color(main ? '#fff' : '#666666')]}>{label}</Text>
  </Button>
);

export const DialogMessage = ({ children }: { children: ReactNode }) => (
  <ScrollView style={s.maxh(360)} contentContainerStyle={s.pa(24)}>
    <Text style={[s.fSize(16), s.lh(22), s.color(palette.ink), s.fWeight('500'), s.utxc]}>
      {children}
    </Text>
  </ScrollView>
);

interface Props {
  title?: string;
  onClose?: () => void;
  actions: DialogAction[];
  /** A text is shown as the message of the dialog. */
  children?: ReactNode;
}

/** The white box of all questions and notices. */
export function DialogBox({ title, onClose, actions, children }: Props) {
  const isInRow = actions.length < 3;
  return (
    <View style={[s.w(302), s.radiusA(12), s.uof, s.bgColor('#fff')]}>
      {(title || onClose) && <PopupHeader title={title} onClose={onClose} />}
      {typeof children === 'string' ? <DialogMessage>{children}</DialogMessage> : children}
      <View style={isInRow && s.udr}>
        {actions.map(({ onPress, ...action }) => (
          <Action
            key={action.label}
            {...action}
            isInRow={isInRow}
            // Questions and messages must be read first.
            onPress={() => isImpatientTap() || onPress?.()}
          />
        ))}
      </View>
    </View>
  );
}
