/*
 * Lays out figures as tiles, two to a row, each with a title, a value and optional smaller rows.
 * Values arrive as finished text, so callers do the rounding and formatting. Titles serve as React
 * keys and must differ within one call, as must the row labels within a tile.
 */
import { View } from 'react-native';
import { LoadedFigure } from '../../components/screen/FiguresOf';
import { tabularDigits } from '../../components/screen/figures';
import { TitleMessage } from '../../components/screen/TitleMessage';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { Figure, FigureBox } from './parts';

interface Tile {
  title: string;
  /** For instance "万元". */
  unit?: string;
  value: string;
  colour?: string;
  /** Shown below the value, for instance the amounts that it consists of. */
  rows?: [label: string, value: string][];
  /** Code of the help text. */
  help?: string;
}

const smallText = [s.fSize(12), s.lh(22), s.color(palette.muted)];

/**
 * Two tiles of 48.8% take 97.6% of the width, and the remaining 2.4% becomes the gap between them;
 * a third one wraps. `s.h(8)` is a style object, so its `height` is taken out to serve as the row
 * gap.
 */
export const FigureTiles = ({ tiles }: { tiles: Tile[] }) => (
  <View style={[s.udr, s.uWrap, s.ujb, { rowGap: s.h(8).height as number }]}>
    {tiles.map(({ title, unit, value, colour, rows = [], help }) => (
      <FigureBox key={title} style={s.wRatio(48.8)}>
        <View style={[s.udr, s.uac]}>
          <Text style={[s.mr(4), s.fSize(13), s.lh(18), s.color(palette.body)]}>
            {unit ? `${title}(${unit})` : title}
          </Text>
          {help && <TitleMessage title={title} id={help} />}
        </View>
        <Figure value={value} colour={colour} />
        {rows.map(([label, text]) => (
          <View key={label} style={[s.udr, s.ujb]}>
            <Text style={smallText}>{label}</Text>
            <Text style={[smallText, s.color(palette.ink), tabularDigits]}>
              <LoadedFigure>{text}</LoadedFigure>
            </Text>
          </View>
        ))}
      </FigureBox>
    ))}
  </View>
);
