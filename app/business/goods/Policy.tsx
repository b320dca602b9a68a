import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { PricePolicy } from '../../api/records/products';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { useLatest } from '../../core/frames/useLatest';
import { whileBusy } from '../../core/kit/whileBusy';
import { palette } from '../../core/palette';
import { open } from '../../core/popups/open';
import { Sheet } from '../../core/popups/Sheet';
import { policyName, policyQuantities, policyTerms } from './policies';

interface RowProps {
  version: PricePolicy;
  chosen: boolean;
  /** The policy doesn't cover the quantity. */
  isInsufficient: boolean;
  onPress: () => unknown;
}

function Row({ version, chosen, isInsufficient, onPress }: RowProps) {
  const strikethrough = isInsufficient && s.utxdt;
  const smallPrint = [
    s.mt(4),
    s.fSize(12),
    s.lh(17),
    s.color(isInsufficient ? '#AAAAAA' : palette.body),
    strikethrough,
  ];
  return (
    <Button
      role="radio"
      aria-checked={chosen}
      // A selected policy can be deselected even if it no longer covers the quantity.
      disabled={isInsufficient && !chosen}
      onPress={onPress}
      style={[s.udr, s.ptb(12), s.bb(1), s.bdColor(palette.chip)]}
    >
      <IconSvg
        type={chosen ? 'iconyixiangshangjiaShifouXuanzhong' : 'iconyixiangshangjiaShifouWeixuan'}
        width={20}
        height={20}
        style={s.mr(10)}
      />
      <View style={s.uf1}>
        <Text
          style={[
            s.fSize(14),
            s.lh(20),
            s.fWeight('500'),
            s.color(isInsufficient ? '#AAAAAA' : palette.ink),
            strikethrough,
          ]}
        >
          {policyName(version)}
        </Text>
        <Text style={smallPrint}>{policyTerms(version)}</Text>
        <Text style={smallPrint}>{policyQuantities(version)}</Text>
      </View>
    </Button>
  );
}

/** Resolves with the index of the tapped version, or without one if the sheet is closed. */
export const pickVersion = (versions: PricePolicy[], chosenIndex: number, quantity: number) =>
  open<number>(answer => (
    <Sheet visible title="政策选择" onClose={() => answer()}>
      {versions.map((version, index) => (
        <Row
          key={version.id}
          version={version}
          chosen={index === chosenIndex}
          isInsufficient={quantity > Number(version.canQuantity)}
          onPress={() => answer(index)}
        />
      ))}
    </Sheet>
  ));

interface Props {
  data: PricePolicy[];
  /** Index of the selected version in `data`; -1 for none. */
  select: number;
  /** The quantity being bought. */
  sum: number;
  orgId?: Id;
  orgCode?: string;
  /** Called without a version if the user deselects it. */
  onChange: (version?: PricePolicy, index?: number) => void;
  /** Runs while the choice is saved. Default: a spinner covers the app. */
  during?: (choice: Promise<void>) => Promise<void>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const box = [s.uSelfStart, s.pa(6), s.radiusA(4), s.bgColor('#FFF1F0')];

/** Lets the user choose the price policy under which a product is bought. Draws only its children. */
export function Policy(props: Props) {
  const { data, select, sum, orgId, orgCode, during = whileBusy, style = box, children } = props;
  const latest = useLatest(props);

  async function selectVersion(version: PricePolicy) {
    const { fixedDiscount } = await ask(api.cart_changePolicynd_POST, {
      versionId: version.id,
      productId: version.productCode,
      orgCode,
      orgId,
    });
    // Meanwhile the row may show another product.
    const index = latest.current.data.findIndex(({ id }) => id === version.id);
    if (index >= 0) latest.current.onChange({ ...version, fixedDiscount }, index);
  }

  async function choose() {
    const index = (await pickVersion(data, select, sum)) ?? -1;
    const version = data[index];
    if (!version) return;
    if (index === select) return latest.current.onChange(undefined, -1);
    // Nothing may be bought until the policy is accepted or refused.
    await during(selectVersion(version));
  }

  return (
    <Button onPress={choose} style={style}>
      {children}
    </Button>
  );
}
