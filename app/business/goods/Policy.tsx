import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import type { PricePolicy } from '../../api/records/products';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { useCurrent } from '../../core/frames/useCurrent';
import { whileBusy } from '../../core/kit/whileBusy';
import { palette } from '../../core/palette';
import { open } from '../../core/popups/open';
import { Sheet } from '../../core/popups/Sheet';
import { policyName, policyRoom, policyTerms } from './policies';

interface RowProps {
  version: PricePolicy;
  chosen: boolean;
  /** It doesn't cover the quantity. */
  short: boolean;
  onPress: () => unknown;
}

function Row({ version, chosen, short, onPress }: RowProps) {
  const struck = short && s.utxdt;
  const fine = [s.mt(4), s.fSize(12), s.lh(17), s.color(short ? '#AAAAAA' : palette.body), struck];
  return (
    <Button
      role="radio"
      aria-checked={chosen}
      // What no longer covers the quantity can still be given back.
      disabled={short && !chosen}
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
            s.color(short ? '#AAAAAA' : palette.ink),
            struck,
          ]}
        >
          {policyName(version)}
        </Text>
        <Text style={fine}>{policyTerms(version)}</Text>
        <Text style={fine}>{policyRoom(version)}</Text>
      </View>
    </Button>
  );
}

/** The place of the version that the user taps; nothing when the sheet is closed. */
export const pickVersion = (versions: PricePolicy[], chosen: number, quantity: number) =>
  open<number>(answer => (
    <Sheet visible title="政策选择" onClose={() => answer()}>
      {versions.map((version, index) => (
        <Row
          key={version.id}
          version={version}
          chosen={index === chosen}
          short={quantity > Number(version.canQuantity)}
          onPress={() => answer(index)}
        />
      ))}
    </Sheet>
  ));

interface Props {
  data: PricePolicy[];
  /** Place of the chosen one in `data`; -1 for none. */
  select: number;
  /** The quantity being bought. */
  sum: number;
  orgId?: Id;
  orgCode?: string;
  /** Without a version, the choice was given back. */
  onChange: (version?: PricePolicy, index?: number) => void;
  /** Runs while the choice is being saved; without it the app is covered by a spinner until then. */
  during?: (choice: Promise<void>) => Promise<void>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const box = [s.uSelfStart, s.pa(6), s.radiusA(4), s.bgColor('#FFF1F0')];

/** Lets the user choose under which of its policies a product is bought; its content is the caller's. */
export function Policy(props: Props) {
  const { data, select, sum, orgId, orgCode, during = whileBusy, style = box, children } = props;
  const now = useCurrent(props);

  async function take(version: PricePolicy) {
    const { fixedDiscount } = await ask(api.cart_changePolicynd_POST, {
      versionId: version.id,
      productId: version.productCode,
      orgCode,
      orgId,
    });
    // Meanwhile the line may have become another product's.
    const index = now.current.data.findIndex(({ id }) => id === version.id);
    if (index >= 0) now.current.onChange({ ...version, fixedDiscount }, index);
  }

  async function choose() {
    const tapped = (await pickVersion(data, select, sum)) ?? -1;
    const version = data[tapped];
    if (!version) return;
    if (tapped === select) return now.current.onChange(undefined, -1);
    // Nothing may be bought while the policy is neither chosen nor refused.
    await during(take(version));
  }

  return (
    <Button onPress={choose} style={style}>
      {children}
    </Button>
  );
}
