import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { useAnswer } from '../../core/frames/useAnswer';
import { ActivityIndicator } from '../../core/kit';
import { Card } from './Card';
import { Again, FiguresOf } from './FiguresOf';

interface Props<T> extends Omit<ComponentProps<typeof Card>, 'children'> {
  /** What the answer hangs on: the terms, a record's id. For anything new it asks anew. */
  about: unknown;
  ask: () => Promise<T>;
  /** Drawn until the answer is there, with figures that read "--". */
  blank?: T;
  /** Without that: how high it will be, so that the cards below keep their place. */
  room?: number;
  /** Asks each time the page is shown; until the new answer comes, the one before stays. */
  fresh?: boolean;
  children: (answer: T) => ReactNode;
}

/** A card that asks by itself, beside others that do: what fails here is asked again here. */
export function LoadedCard<T>(props: Props<T>) {
  const { about, ask, blank, room = 80, fresh, children, ...card } = props;
  const answer = useAnswer(JSON.stringify(about), ask, { fresh });
  const { value, loading, failure, reload } = answer;
  const known = !loading && !failure;
  const shown = value ?? blank;
  return (
    <Card {...card}>
      {failure && (
        <View style={[s.udr, s.uac, s.mb(8), s.pl(12), s.radiusA(6), s.bgColor('#FFF7E8')]}>
          <Text style={[s.uf1, s.ptb(8), s.fSize(13), s.lh(18), s.color('#D25F00')]}>
            {failure}
          </Text>
          <Again failure={failure} onPress={reload} />
        </View>
      )}
      {loading && !blank && (
        <View style={[s.h(room), s.ujc]}>
          <ActivityIndicator />
        </View>
      )}
      {(known || shown !== undefined) && (
        <FiguresOf answer={answer}>{children(shown as T)}</FiguresOf>
      )}
    </Card>
  );
}
