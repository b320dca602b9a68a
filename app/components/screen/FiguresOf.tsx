import { createContext, type ReactNode, use } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import type { useAnswer } from '../../core/frames/useAnswer';
import { palette } from '../../core/palette';

export type LoadedFigures = Omit<ReturnType<typeof useAnswer<unknown>>, 'settled'>;

const Question = createContext<LoadedFigures | undefined>(undefined);

const isMissing = (asked?: LoadedFigures) =>
  asked?.value === undefined && !!(asked?.loading || asked?.failure);

/**
 * Around figures that come with one answer. Not known is not zero: until the answer is there they all
 * read "--", and `RetryFigures` offers another try.
 */
export const FiguresOf = ({ answer, children }: { answer: LoadedFigures; children: ReactNode }) => (
  <Question value={answer}>{children}</Question>
);

/** Several answers on one card: those that did not come are asked for together. */
export function joinedAnswers(...answers: LoadedFigures[]): LoadedFigures {
  const missing = answers.filter(isMissing);
  return {
    value: missing.length ? undefined : answers,
    failure: missing.find(({ failure }) => failure)?.failure,
    loading: missing.some(({ loading }) => loading),
    reload: async () => {
      await Promise.all(missing.map(({ failure, reload }) => failure && reload()));
    },
  };
}

/** Are the figures around here known? */
export const useFiguresLoaded = () => !isMissing(use(Question));

/** A figure with its unit, alone or within a text; "--" as long as nobody has told it. */
export const LoadedFigure = ({ children }: { children: ReactNode }) =>
  useFiguresLoaded() ? children : '--';

interface AgainProps {
  /** Why loading failed. */
  failure?: string;
  onPress: () => unknown;
  style?: StyleProp<ViewStyle>;
}

/** "重试", beside what failed to load. */
export const RetryButton = ({ failure = '加载失败', onPress, style }: AgainProps) => (
  <Button
    accessibilityLabel={`${failure}，重试`}
    onPress={onPress}
    hitSlop={8}
    style={[s.h(40), s.plr(10), s.ujc, style]}
  >
    <Text style={[s.fSize(13), s.color(palette.accent)]}>重试</Text>
  </Button>
);

/** A button that loads failed figures again; nothing if none failed. */
export function RetryFigures({ style }: Pick<AgainProps, 'style'>) {
  const asked = use(Question);
  if (!asked?.failure || !isMissing(asked)) return null;
  return <RetryButton failure={asked.failure} onPress={asked.reload} style={style} />;
}
