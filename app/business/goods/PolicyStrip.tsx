/*
 * Draws the chosen policy's name, terms and quantities inside Policy, which handles the tap, the
 * sheet and the request. It keeps no state: the choice comes in with the line and goes back
 * through onChange, so the parent must store it.
 */
import { View } from 'react-native';
import type { Id } from '../../api/records/common';
import type { PricePolicy } from '../../api/records/products';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { palette } from '../../core/palette';
import { Policy } from './Policy';
import { policyName, policyQuantities, policyTerms } from './policies';

interface Props {
  line: { policy?: PricePolicy; select?: number; quantity: number; orgId?: Id; orgCode?: string };
  policies: PricePolicy[];
  onChange: (policy?: PricePolicy, index?: number) => void;
  /**
   * May be left out: undefined is passed on, and Policy then uses its own default.
   */
  during?: (choice: Promise<void>) => Promise<void>;
}

/** Shown under a line: the policy under which it is bought. A tap offers the others. */
export const PolicyStrip = ({ line, policies, ...handlers }: Props) => {
  // A line without a choice gets -1, which equals no index, so a tap on any policy selects it
  // rather than deselecting.
  const { policy, select = -1, quantity, orgId, orgCode } = line;
  return (
    <Policy
      data={policies}
      select={select}
      sum={quantity}
      orgId={orgId}
      orgCode={orgCode}
      {...handlers}
      style={[s.mt(6), s.minh(28), s.plr(8), s.ptb(5), s.radiusA(6), s.bgColor('#FFF4F0')]}
    >
      <View style={[s.udr, s.uac]}>
        <Text style={[s.uf1, s.fSize(12), s.lh(17), s.color(palette.alert)]}>
          {policy ? `政策选择：${policyName(policy)}` : '政策选择'}
        </Text>
        <IconSvg type="iconjinru1" width={14} height={14} newfill={palette.alert} />
      </View>
      {policy && (
        <Text style={[s.mt(2), s.fSize(11), s.lh(16), s.color(palette.body)]}>
          {policyTerms(policy)}，{policyQuantities(policy)}
        </Text>
      )}
    </Policy>
  );
};
