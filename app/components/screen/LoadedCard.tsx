import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { useAnswer } from '../../core/frames/useAnswer';
import { ActivityIndicator } from '../../core/kit';
import { Card } from './Card';
import { FiguresOf, type LoadedFigures, RetryButton } from './FiguresOf';

interface LoadedCardsProps<T> {
  /** The card is loaded again when this changes, for instance the terms. */
  dependsOn: unknown;
  load: () => Promise<T>;
  /** The height while loading, so that the content below keeps its place. */
  expectedHeight?: number;
  children: (answer: T) => ReactNode;
}

interface Props<T> extends LoadedCardsProps<T>, Omit<ComponentProps<typeof Card>, 'children'> {
  /** Shown until the answer is there. Its figures read "--". */
  placeholder?: T;
  /** Loads whenever the page is shown. The previous answer stays until the new one comes. */
  reloadOnShow?: boolean;
}

/** Shown instead of a missing answer: a retry or a spinner. */
function Pending({ answer, height }: { answer: LoadedFigures; height: number }) {
  const { failure, loading, reload } = answer;
  if (failure)
    return (
      <View style={[s.udr, s.uac, s.mb(8), s.pl(12), s.radiusA(6), s.bgColor('#FFF7E8')]}>
        <Text style={[s.uf1, s.ptb(8), s.fSize(13), s.lh(18), s.color('#D25F00')]}>{failure}</Text>
        <RetryButton failure={failure} onPress={reload} />
      </View>
    );
  return loading && height ? (
    <View style={[s.h(height), s.ujc]}>
      <ActivityIndicator />
    </View>
  ) : null;
}

/** A card that loads its own content. If that fails, it has its own retry. */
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
  const isLoaded = !answer.loading && !answer.failure;
  const content = answer.value ?? placeholder;
  return (
    <Card {...card}>
      <Pending answer={answer} height={placeholder ? 0 : expectedHeight} />
      {(isLoaded || content !== undefined) && (
        <FiguresOf answer={answer}>{children(content as T)}</FiguresOf>
      )}
    </Card>
  );
}

/** Several cards that are loaded with one request. */
export function LoadedCards<T>({
  dependsOn,
  load,
  expectedHeight = 80,
  children,
}: LoadedCardsProps<T>) {
  const answer = useAnswer(JSON.stringify(dependsOn), load);
  if (!answer.loading && !answer.failure) return children(answer.value as T);
  return (
    <Card>
      <Pending answer={answer} height={expectedHeight} />
    </Card>
  );
}
