import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FiguresOf, type LoadedFigures, RetryFigures } from '../../components/screen/FiguresOf';
import { Surface } from '../../components/screen/Surface';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { NavigationService, type Target } from '../../core/NavigationService';
import { palette } from '../../core/palette';
import { useStoreState } from '../../core/store';

interface Props {
  title: string;
  /** What its figures come with, unless that stands around several cards. */
  answer?: LoadedFigures;
  /** Beside the title: an explanation. */
  beside?: ReactNode;
  /** The page with the details, for those who are signed in. */
  more?: Target;
  /** At the right end in its place. */
  right?: ReactNode;
  /** The whole card opens something. */
  onPress?: () => unknown;
  children: ReactNode;
}

function More({ route, params }: Target) {
  const signedIn = useStoreState(state => !!state.userModel.ssoLoginToken);
  return (
    <Button
      onPress={() =>
        signedIn ? NavigationService.open(route, params) : NavigationService.open('Login')
      }
      style={[s.udr, s.uac, s.h(40), s.pl(16)]}
    >
      <Text style={[s.fSize(13), s.color('#AAAAAA')]}>查看更多</Text>
      <IconSvg type="index_jiantou" width={12} height={12} />
    </Button>
  );
}

/** Figures of the dealer's business under a title. */
export function DashCard({ title, answer, beside, more, right, onPress, children }: Props) {
  const Ground = onPress ? Surface : View;
  const card = (
    <Ground
      onPress={onPress}
      style={[s.mlr(10), s.mt(12), s.plr(12), s.pb(12), s.radiusA(10), s.bgColor('#fff')]}
    >
      <View style={[s.udr, s.uac, s.h(46)]}>
        <Text role="heading" style={[s.fSize(17), s.fWeight('600'), s.color(palette.ink)]}>
          {title}
        </Text>
        {beside}
        <View style={s.uf1} />
        <RetryFigures />
        {more && <More {...more} />}
        {right}
      </View>
      {children}
    </Ground>
  );
  return answer ? <FiguresOf answer={answer}>{card}</FiguresOf> : card;
}
