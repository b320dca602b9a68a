import { View } from 'react-native';
import { LoadedFigure, useFiguresLoaded } from '../../components/screen/FiguresOf';
import { tabularDigits } from '../../components/screen/figures';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Drawing } from '../../core/controls/Drawing';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { arcPath, withDecimals } from './figures';

const track = 'm -200 900 A 700 700 0 0 1 1200 900';
const line = { fill: 'none', strokeLinecap: 'round' } as const;

interface Props {
  /** How far the ring is filled, in percent. */
  arc: unknown;
  /** Position of the white knob, in percent. */
  knob: unknown;
  colour: string;
  figure: string;
  percent?: boolean;
  caption: string;
}

/** A completion as a half ring, with the figure inside. */
export const HalfRing = ({ arc, knob, colour, figure, percent = true, caption }: Props) => {
  const isLoaded = useFiguresLoaded();
  const progressPaths = [
    { ...line, d: arcPath(arc, 'arc'), stroke: colour, strokeWidth: 120 },
    { ...line, d: arcPath(knob, 'dot'), stroke: 'white', strokeWidth: 80 },
  ];
  return (
    <View style={[s.w(160), s.h(90), s.uje, s.uac]}>
      <Drawing
        box="0 0 1000 1000"
        width={s.w(160).width as number}
        height={s.h(90).height as number}
        style={[s.upa, s.top(0), s.left(0)]}
        paths={[
          { ...line, d: track, stroke: '#E1E1E1', strokeWidth: 120 },
          ...(isLoaded ? progressPaths : []),
        ]}
      />
      <Text style={[s.fSize(24), s.lh(28), s.fWeight('500'), s.color(palette.ink), tabularDigits]}>
        <LoadedFigure>
          {figure}
          {percent && <Text style={s.fSize(12)}>%</Text>}
        </LoadedFigure>
      </Text>
      <Text style={[s.fSize(11), s.lh(16), s.color('#AAAAAA')]}>{caption}</Text>
    </View>
  );
};

interface StoreRingProps extends Pick<Props, 'colour' | 'caption'> {
  completion: number;
  /** Formats the completion. Without it, 0 is shown without "%". */
  format?: (completion: number) => string;
}

/** The completion of one store. The knob is just before the end of the arc. */
export const StoreRing = ({ completion, format, ...ring }: StoreRingProps) => (
  <HalfRing
    {...ring}
    arc={completion}
    knob={completion && completion - 1}
    figure={completion || format ? (format ?? withDecimals)(completion) : '0'}
    percent={completion !== 0 || !!format}
  />
);
