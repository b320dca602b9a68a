import { createContext, type ReactNode, use } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import type { useAnswer } from '../../core/frames/useAnswer';
import { palette } from '../../core/palette';

export type LoadedFigures = Omit<ReturnType<typeof useAnswer<unknown>>, 'settled'>;

const FiguresContext = createContext<LoadedFigures | undefined>(undefined);

const isMissing = (figures?: LoadedFigures) =>
  figures?.value === undefined && !!(figures?.loading || figures?.failure);

/**
 * Wraps figures that are loaded together. Each `LoadedFigure` in it shows "--" until then, because 0 would
 * be wrong. `RetryFigures` appears after a failure.
 */
export const FiguresOf = ({ answer, children }: { answer: LoadedFigures; children: ReactNode }) => (
  <FiguresContext value={answer}>{children}</FiguresContext>
);

/** Combines several answers. Its `reload` loads those that failed. */
export function joinedAnswers(...answers: LoadedFigures[]): LoadedFigures {
  const missingAnswers = answers.filter(isMissing);
  return {
    value: missingAnswers.length ? undefined : answers,
    failure: missingAnswers.find(({ failure }) => failure)?.failure,
    loading: missingAnswers.some(({ loading }) => loading),
    reload: async () => {
      await Promise.all(missingAnswers.map(({ failure, reload }) => failure && reload()));
    },
  };
}

export const useFiguresLoaded = () => !isMissing(use(FiguresContext));

/** Shows its content once the figures are loaded, and "--" until then. */
export const LoadedFigure = ({ children }: { children: ReactNode }) =>
  useFiguresLoaded() ? children : '--';

interface RetryProps {
  failure?: string;
  onPress: () => unknown;
  style?: StyleProp<ViewStyle>;
}

/** A "重试" button beside something that failed to load. */
export const RetryButton = ({ failure = '加载失败', onPress, style }: RetryProps) => (
  <Button
    accessibilityLabel={`${failure}，重试`}
    onPress={onPress}
    hitSlop={8}
    style={[s.h(40), s.plr(10), s.ujc, style]}
  >
    <Text style={[s.fSize(13), s.color(palette.accent)]}>重试</Text>
  </Button>
);

/** Loads failed figures again. Only shown after a failure. */
export function RetryFigures({ style }: Pick<RetryProps, 'style'>) {
  const figures = use(FiguresContext);
  if (!figures?.failure || !isMissing(figures)) return null;
  return <RetryButton failure={figures.failure} onPress={figures.reload} style={style} />;
}
