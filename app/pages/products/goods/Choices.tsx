/*
 * Shows the current choice in up to two rows: colour and quantity, and below them the price policy
 * if the product has policies. It keeps no state. A tap goes out through onChoose or onPolicy, and
 * the new choice comes back as props.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { PricePolicy } from '../../../api/records/products';
import {
  type PolicyOfLine,
  policyName,
  policyQuantities,
  policyTerms,
} from '../../../business/goods/policies';
import {
  Button,
  Card,
  IconSvg,
  Policy,
  palette,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';

const rowStyle = [s.udr, s.uac, s.minh(40)];

/**
 * Returns a fragment, so the parent must lay its children out in a row. Both users do this with
 * rowStyle; without it the label, the text and the arrow would stand below each other.
 */
const Line = ({ label, children }: { label: string; children: ReactNode }) => (
  <>
    <Text style={[s.w(40), s.fSize(13), s.color(palette.muted)]}>{label}</Text>
    <View style={s.uf1}>{children}</View>
    <IconSvg type="iconjinru" width={14} height={14} />
  </>
);

interface Props {
  colour?: string;
  /**
   * Number of pieces. The policy picker gets it too, as its sum.
   */
  quantity: number;
  onChoose: () => void;
  /** Price policies under which the product is offered. */
  policies: PricePolicy[];
  chosen: PolicyOfLine;
  orgId?: string | number;
  orgCode?: string;
  /**
   * Both arguments are optional, so the handler must accept a call without a policy.
   */
  onPolicy: (version?: PricePolicy, index?: number) => void;
}

/** Card with the selected colour, quantity and price policy. */
export function Choices(props: Props) {
  const { colour, quantity, onChoose, policies, chosen, orgId, orgCode, onPolicy } = props;
  // The policy fills the row's text, while select goes to the picker. They must describe the same
  // choice, or the row and the picker would disagree. Without a policy the row asks the user to
  // choose one.
  const { policy, select } = chosen;
  return (
    <Card style={s.ptb(4)}>
      <Button onPress={onChoose} style={rowStyle}>
        <Line label="已选">
          <Text style={[s.fSize(14), s.color(palette.ink)]}>
            {colour && `${colour}，`}
            {quantity}件
          </Text>
        </Line>
      </Button>
      {policies.length > 0 && (
        <Policy
          data={policies}
          select={select}
          sum={quantity}
          orgId={orgId}
          orgCode={orgCode}
          onChange={onPolicy}
          style={[rowStyle, s.ptb(8), s.bt(1), s.bdColor(palette.chip)]}
        >
          <Line label="政策">
            {policy ? (
              <>
                <Text numberOfLines={1} style={[s.fSize(14), s.lh(20), s.color(palette.ink)]}>
                  {policyName(policy)}
                </Text>
                <Text style={[s.mt(2), s.fSize(12), s.lh(17), s.color(palette.muted)]}>
                  {policyTerms(policy)}
                  {'\n'}
                  {policyQuantities(policy)}
                </Text>
              </>
            ) : (
              <Text style={[s.fSize(14), s.color(palette.faint)]}>选择政策</Text>
            )}
          </Line>
        </Policy>
      )}
    </Card>
  );
}
