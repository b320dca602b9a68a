/*
 * Small building blocks for the cards: grey boxes in a row, figures with a label and unit, changes
 * with an arrow, legend entries and headings. They take finished texts and do no formatting
 * themselves. Figures stand inside `LoadedFigure`, while labels, names and headings stay outside
 * it, so that only the figures depend on the loading state.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { LoadedFigure, useFiguresLoaded } from '../../components/screen/FiguresOf';
import { tabularDigits } from '../../components/screen/figures';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Image } from '../../core/controls/Image';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import decline from '../../images/home/decline.png';
import rise from '../../images/home/rise.png';
import type { Trend } from './figures';

/**
 * The keys are the values of `Trend`, so a trend picks its image directly once `undefined` has
 * been ruled out.
 */
const arrows = { rise, decline };

interface BoxProps {
  onPress?: () => unknown;
  /**
   * Comes last in the list of styles, so it can override the padding, the corners and the grey.
   */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A grey box for a figure and its explanation. */
export const FigureBox = ({ onPress, style, children }: BoxProps) => {
  // Without `onPress` the box is a plain View and doesn't act as a button.
  const Container = onPress ? Button : View;
  return (
    <Container onPress={onPress} style={[s.pa(12), s.radiusA(8), s.bgColor('#F7F7F7'), style]}>
      {children}
    </Container>
  );
};

export const Boxes = ({ children }: { children: ReactNode }) => (
  <View style={[s.udr, { gap: s.w(8).width as number }]}>{children}</View>
);

interface FigureProps {
  label?: string;
  /**
   * Already formatted, for example by `withDecimals` or `asSent`.
   */
  value: string;
  /** Shown in small type after the value. */
  unit?: string;
  /**
   * The line height follows it: 22 gives 30. Longer values shrink to stay on one line.
   */
  size?: number;
  colour?: string;
}

/**
 * `!!` turns an empty label into `false`, because a bare string must not stand directly in a View.
 */
export const Figure = ({ label, value, unit, size = 22, colour = palette.ink }: FigureProps) => (
  <View>
    {!!label && <Text style={[s.fSize(13), s.lh(18), s.color(palette.body)]}>{label}</Text>}
    <Text
      numberOfLines={1}
      adjustsFontSizeToFit
      style={[
        s.mt(4),
        s.fSize(size),
        s.lh(size + 8),
        s.fWeight('600'),
        s.color(colour),
        tabularDigits,
      ]}
    >
      <LoadedFigure>
        {value}
        {!!unit && <Text style={[s.fSize(13), s.fWeight('400')]}>{unit}</Text>}
      </LoadedFigure>
    </Text>
  </View>
);

interface ChangeProps {
  /** "较上月 " */
  label: string;
  text: string;
  /**
   * `undefined` shows the text without an arrow.
   */
  trend: Trend;
}

/** A change against an earlier period, with an arrow. */
export const Change = ({ label, text, trend }: ChangeProps) => {
  // The arrow is an image outside `LoadedFigure`, so it needs its own check.
  // `trendBy.flagOrDecline(undefined)`, for one, is already "decline" and would show an arrow
  // before there is a figure.
  const isLoaded = useFiguresLoaded();
  return (
    <View style={[s.udr, s.uac, s.h(20)]}>
      <Text numberOfLines={1} style={[s.fSize(11), s.color('#777777'), tabularDigits]}>
        {label}
        <LoadedFigure>{text}</LoadedFigure>
      </Text>
      {isLoaded && trend && (
        <Image
          source={arrows[trend]}
          accessibilityLabel={trend === 'rise' ? '上升' : '下降'}
          style={[s.ml(4), s.w(10), s.h(10)]}
        />
      )}
    </View>
  );
};

/** An entry of a chart's legend: a dot in the chart's colour, a name and a value. */
export const Legend = ({
  colour,
  name,
  value,
}: {
  colour: string;
  name: string;
  value: string;
}) => (
  <View style={[s.udr, s.uac, s.h(22)]}>
    <View style={[s.w(6), s.h(6), s.mr(6), s.radiusA(3), s.bgColor(colour)]} />
    <Text style={[s.fSize(12), s.color('#777777')]}>{name} </Text>
    <Text style={[s.fSize(12), s.color(palette.ink), tabularDigits]}>
      <LoadedFigure>{value}</LoadedFigure>
    </Text>
  </View>
);

export const Heading = ({ children }: { children: ReactNode }) => (
  <View style={[s.udr, s.uac, s.mt(14), s.mb(8)]}>{children}</View>
);

export const HeadingText = ({ children }: { children: string }) => (
  <Text style={[s.mr(6), s.fSize(15), s.fWeight('600'), s.color(palette.ink)]}>{children}</Text>
);
