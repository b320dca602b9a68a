import type { ReactNode } from 'react';
import { type ImageSourcePropType, ScrollView } from 'react-native';
import { AtomicStyles as s } from '../AtomicStyles';
import { Image } from '../controls/Image';
import { Text } from '../controls/Text';
import { palette } from '../palette';
import { Mask } from './Mask';
import { open } from './open';
import { PopupHeader } from './PopupHeader';

interface Props {
  visible: boolean;
  title: string;
  onClose: () => void;
  /** Behind the title. */
  picture?: ImageSourcePropType;
  children?: ReactNode;
}

/** A sheet with something to read. A tap beside it also closes it. */
export const Sheet = ({ visible, title, onClose, picture, children }: Props) => (
  <Mask visible={visible} popup maskClosable title={title} onClose={onClose}>
    {picture && <Image source={picture} style={[s.upa, s.top(0), s.left(0), s.w100, s.h(110)]} />}
    <PopupHeader title={title} onClose={onClose} />
    <ScrollView
      style={s.maxh(420)}
      contentContainerStyle={[s.minh(160), s.plr(16), s.pb(28)]}
      keyboardShouldPersistTaps="handled"
    >
      {typeof children === 'string' ? (
        <Text style={[s.mt(8), s.fSize(14), s.lh(22), s.color(palette.body)]}>{children}</Text>
      ) : (
        children
      )}
    </ScrollView>
  </Mask>
);

/** Shows a sheet until the user closes it. The page needs no state for it. */
export const showSheet = (title: string, content: ReactNode) =>
  open(answer => (
    <Sheet visible title={title} onClose={() => answer()}>
      {content}
    </Sheet>
  ));
