import { HelpIcon } from '../../components/screen/HelpIcon';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { getMsgInfoNew, tipText } from '../../core/CommonUtils';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { showSheet } from '../../core/popups/Sheet';
import { dialler } from '../../platform/dialler';
import { TextSection, textStyle } from './TextSection';

/** In the back end's text, this is replaced by the service's phone number. */
const placeholder = /\$\{phone\}/;

/** Explains direct delivery to end users. A tap calls the service. */
function Direct({ code }: { code: string }) {
  const message = getMsgInfoNew(code);
  const remark = message?.remark;
  const [before, after] = tipText(message).split(placeholder);
  return (
    <TextSection title="直送用户">
      <Button disabled={!remark} onPress={() => remark && dialler.call(remark)}>
        <Text style={textStyle}>
          {before}
          <Text style={s.color(palette.accent)}>{remark}</Text>
          {after}
        </Text>
      </Button>
    </TextSection>
  );
}

const HelpText = ({ title, code }: { title: string; code: string }) => (
  <TextSection title={title}>{tipText(getMsgInfoNew(code))}</TextSection>
);

interface Props {
  /** 1: an order for a building site. */
  isGongcheng?: number;
  /** 1: such an order that a distributor places. */
  isGongchengFenXiao?: number;
}

/** Explains the delivery methods. */
export function Delivery({ isGongcheng, isGongchengFenXiao }: Props) {
  const isForProject = isGongcheng === 1;
  const modes = (
    <>
      <Direct code={isForProject ? 'TS0261' : 'TS0248'} />
      {isForProject && <HelpText title="直配工地" code="TS0262" />}
      {!isForProject && <HelpText title="送装一体" code="TS0249" />}
      {isGongchengFenXiao === 1 && <HelpText title="送装一体" code="TS0249" />}
    </>
  );
  const title = '物流配送说明';
  return (
    <HelpIcon type="icontishi" label={title} size={14} onPress={() => showSheet(title, modes)} />
  );
}
