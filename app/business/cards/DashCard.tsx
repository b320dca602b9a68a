/*
 * Draws the white frame that the dashboard cards share: a title row with optional extras, and the
 * card's content below. Given an `answer`, the card provides the loading state to everything
 * inside it; otherwise it depends on a `FiguresOf` further out.
 */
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
  /** The request for the card's figures, unless a `FiguresOf` surrounds several cards. */
  answer?: LoadedFigures;
  titleHelp?: ReactNode;
  /** Opened by "查看更多". Users who aren't signed in get to the login page instead. */
  detailsPage?: Target;
  /** Shown at the right end of the title. */
  right?: ReactNode;
  /** Makes the whole card a button. */
  onPress?: () => unknown;
  children: ReactNode;
}

function More({ route, params }: Target) {
  // Read from the store as a subscription, so the button follows a sign-in while the card stays
  // mounted. The login page is opened without the target or its params.
  const isSignedIn = useStoreState(state => !!state.userModel.ssoLoginToken);
  return (
    <Button
      onPress={() =>
        isSignedIn ? NavigationService.open(route, params) : NavigationService.open('Login')
      }
      style={[s.udr, s.uac, s.h(40), s.pl(16)]}
    >
      <Text style={[s.fSize(13), s.color('#AAAAAA')]}>查看更多</Text>
      <IconSvg type="index_jiantou" width={12} height={12} />
    </Button>
  );
}

export function DashCard({
  title,
  answer,
  titleHelp,
  detailsPage,
  right,
  onPress,
  children,
}: Props) {
  // A card without `onPress` stays a plain `View` and doesn't react to touch.
  const Container = onPress ? Surface : View;
  const card = (
    <Container
      onPress={onPress}
      style={[s.mlr(10), s.mt(12), s.plr(12), s.pb(12), s.radiusA(10), s.bgColor('#fff')]}
    >
      <View style={[s.udr, s.uac, s.h(46)]}>
        <Text role="heading" style={[s.fSize(17), s.fWeight('600'), s.color(palette.ink)]}>
          {title}
        </Text>
        {titleHelp}
        <View style={s.uf1} />
        <RetryFigures />
        {detailsPage && <More {...detailsPage} />}
        {right}
      </View>
      {children}
    </Container>
  );
  // The wrapper goes around the finished card, not just around `children`, because `RetryFigures`
  // in the title row needs the same answer.
  return answer ? <FiguresOf answer={answer}>{card}</FiguresOf> : card;
}
