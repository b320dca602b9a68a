import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { useAnswer } from '../../core/frames/useAnswer';
import { ActivityIndicator } from '../../core/kit';
import { Card } from './Card';
import { FiguresOf, type LoadedFigures, RetryButton } from './FiguresOf';

interface Question<T> {
  /** What the answer depends on: the terms, a record's id. When it changes, the card loads again. */
  dependsOn: unknown;
  load: () => Promise<T>;
  /** How high it will be, so that what stands below keeps its place. */
  expectedHeight?: number;
  children: (answer: T) => ReactNode;
}

interface Props<T> extends Question<T>, Omit<ComponentProps<typeof Card>, 'children'> {
  /** Drawn until the answer is there, with figures that read "--". */
  placeholder?: T;
  /** Asks each time the page is shown; until the new answer comes, the one before stays. */
  reloadOnShow?: boolean;
}

/** In place of an answer that isn't there. */
function Awaited({ answer, room }: { answer: LoadedFigures; room: number }) {
  const { failure, loading, reload } = answer;
  if (failure)
    return (
      <View style={[s.udr, s.uac, s.mb(8), s.pl(12), s.radiusA(6), s.bgColor('#FFF7E8')]}>
        <Text style={[s.uf1, s.ptb(8), s.fSize(13), s.lh(18), s.color('#D25F00')]}>{failure}</Text>
        <RetryButton failure={failure} onPress={reload} />
      </View>
    );
  return loading && room ? (
    <View style={[s.h(room), s.ujc]}>
      <ActivityIndicator />
    </View>
  ) : null;
}

/** A card that asks by itself, beside others that do: what fails here is asked again here. */
export function LoadedCard<T>(props: Props<T>) {
  const {
    dependsOn,
    load,
    placeholder,
    expectedHeight = 80,
    reloadOnShow,
    children,
    ...card
  } = props;
  const answer = useAnswer(JSON.stringify(dependsOn), load, { reloadOnShow });
  const known = !answer.loading && !answer.failure;
  const shown = answer.value ?? placeholder;
  return (
    <Card {...card}>
      <Awaited answer={answer} room={placeholder ? 0 : expectedHeight} />
      {(known || shown !== undefined) && (
        <FiguresOf answer={answer}>{children(shown as T)}</FiguresOf>
      )}
    </Card>
  );
}

/** Several cards that come with one answer. */
export function LoadedCards<T>({ dependsOn, load, expectedHeight = 80, children }: Question<T>) {
  const answer = useAnswer(JSON.stringify(dependsOn), load);
  if (!answer.loading && !answer.failure) return children(answer.value as T);
  return (
    <Card>
      <Awaited answer={answer} room={expectedHeight} />
    </Card>
  );
}
