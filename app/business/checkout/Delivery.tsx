import { AtomicStyles as s } from '../../core/AtomicStyles';
import { getMsgInfoNew } from '../../core/CommonUtils';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { showSheet } from '../../core/popups/Sheet';
import { dialler } from '../../platform/dialler';
import { HelpIcon } from './HelpIcon';
import { said, TextSection } from './TextSection';

/** The back end's text has this where the service's number belongs. */
const placeholder = /\$\{phone\}/;

/** Goods that go straight to the customer; a tap calls the service. */
function Direct({ code }: { code: string }) {
  const { msgDesc, remark } = getMsgInfoNew(code) ?? {};
  const [before, after] = msgDesc?.split(placeholder) ?? [];
  return (
    <TextSection title="直送用户">
      <Button disabled={!remark} onPress={() => remark && dialler.call(remark)}>
        <Text style={said}>
          {before}
          <Text style={s.color(palette.accent)}>{remark}</Text>
          {after}
        </Text>
      </Button>
    </TextSection>
  );
}

const Told = ({ title, code }: { title: string; code: string }) => (
  <TextSection title={title}>{getMsgInfoNew(code)?.msgDesc ?? ''}</TextSection>
);

interface Props {
  /** 1: an engineering order. */
  isGongcheng?: number;
  /** 1: an engineering order that a distributor places. */
  isGongchengFenXiao?: number;
}

/** Explains the ways in which an order can be delivered. */
export function Delivery({ isGongcheng, isGongchengFenXiao }: Props) {
  const engineering = isGongcheng === 1;
  const modes = (
    <>
      <Direct code={engineering ? 'TS0261' : 'TS0248'} />
      {engineering && <Told title="直配工地" code="TS0262" />}
      {!engineering && <Told title="送装一体" code="TS0249" />}
      {isGongchengFenXiao === 1 && <Told title="送装一体" code="TS0249" />}
    </>
  );
  const title = '物流配送说明';
  return (
    <HelpIcon type="icontishi" label={title} size={14} onPress={() => showSheet(title, modes)} />
  );
}
