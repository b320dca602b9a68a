import { dms } from '../../api';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { useAnswer } from '../../core/frames/useAnswer';
import { palette } from '../../core/palette';
import { open } from '../../core/popups/open';
import { Sheet } from '../../core/popups/Sheet';
import { TextSection, textStyle } from './TextSection';

const defaultRule = '物流17:00前接受的订单，将当天发货。17:00后接受的订单，将在次日17:00前发出。';

interface Props {
  visible: boolean;
  /** The sales organisation whose rules are shown. */
  orgName?: string;
  callBack: () => void;
}

/** Explains when a sales organisation ships its orders. */
export function FlowMessage({ visible, orgName, callBack }: Props) {
  const { value } = useAnswer(orgName, () => dms('findOmsOrgConfigByOrgName', { orgName }));
  const rules = value?.data?.orgConfigs ?? [];
  return (
    <Sheet visible={visible} title="干线物流发运规则" onClose={callBack}>
      <TextSection title={value?.data?.orgName}>
        {rules.length === 0
          ? defaultRule
          : rules.map(({ title, contents }, index) => (
              <Text key={index} style={[textStyle, index > 0 && s.mt(8)]}>
                {!!title && <Text style={[s.fWeight('600'), s.color(palette.ink)]}>{title}</Text>}
                {title && contents?.length ? '\n' : ''}
                {contents?.join('\n')}
              </Text>
            ))}
      </TextSection>
    </Sheet>
  );
}

/** Opens the explanation without a state in the page. */
export const showFlowMessage = (orgName: string) =>
  open(answer => <FlowMessage visible orgName={orgName} callBack={() => answer()} />);
