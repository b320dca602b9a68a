import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Drawing } from '../../core/controls/Drawing';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';

const card = 'M6 2h52a4 4 0 0 1 4 4v32a4 4 0 0 1-4 4H6a4 4 0 0 1-4-4V6a4 4 0 0 1 4-4z';
const lines = {
  front: 'M8 12h22v3H8zM8 20h16v3H8zM8 31h30v3H8z',
  back: 'M28 12h26v3H28zM28 19h18v3H28zM12 32h40v3H12z',
};
const marks = {
  front: 'M47 11a5 5 0 1 1 0 10a5 5 0 0 1 0-10zM38.500 31c0-9 17-9 17 0z',
  back: 'M16 9a7 7 0 1 1 0 14a7 7 0 0 1 0-14z',
};

interface Props {
  side: 'front' | 'back';
  ground: string;
  colour: string;
}

const IdCard = ({ side, ground, colour }: Props) => (
  <>
    <Drawing
      box="0 0 64 44"
      width={56}
      height={38}
      paths={[
        { d: card, fill: ground },
        { d: lines[side], fill: '#fff' },
        { d: marks[side], fill: colour },
      ]}
    />
    <Text style={[s.mt(4), s.fSize(10), s.lh(14), s.color(palette.body)]}>
      {side === 'front' ? '人像面' : '国徽面'}
    </Text>
  </>
);

const blue = { ground: '#C9DCF2', colour: '#6E9BD1' };
const teal = { ground: '#BFE6E4', colour: palette.accent };

/** The content of an empty tile, by the form's type. "1" is the usual tile. */
export function idCard(type: string | number | undefined) {
  if (String(type) === '1') return undefined;
  const side = ['2', '4'].includes(String(type)) ? 'back' : 'front';
  const colours = ['2', '3'].includes(String(type)) ? blue : teal;
  return <IdCard side={side} {...colours} />;
}
