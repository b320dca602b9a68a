import { useEffect, useMemo, useState } from 'react';
import { View } from 'react-native';
import { TitleMessage } from '../../components/screen/TitleMessage';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { useLatest } from '../../core/frames/useLatest';
import { palette } from '../../core/palette';
import { ShownError } from '../../core/ShownError';
import { type DeliveryDateOption, deliveryDates, deliveryTime } from './deliveryDates';
import { pickDeliveryDate } from './pickDeliveryDate';

interface Props {
  /** The first possible day, "2024-05-01"; empty while it isn't known. */
  defaultDate?: string;
  /** Called with the day that the row shows; empty if there is none. */
  callBack?: (date: string) => void;
  /** 1: hides the estimate below the row. */
  hideDeliveryDate?: number;
}

/** Lets the dealer choose a delivery day. */
export function ExpectedDeliveryDate({ defaultDate, callBack, hideDeliveryDate }: Props) {
  const options = useMemo(() => deliveryDates(defaultDate), [defaultDate]);
  const [selection, setSelection] = useState<{
    from: typeof options;
    option: DeliveryDateOption;
  }>();
  const chosenOption = selection?.from === options ? selection.option : options[0];
  const latest = useLatest({ options, callBack });

  useEffect(() => {
    latest.current.callBack?.(options[0]?.key ?? '');
  }, [options, latest]);

  function pick() {
    if (!chosenOption) throw new ShownError('请先填选相关信息');
    pickDeliveryDate(options, chosenOption).then(option => {
      // Meanwhile the first possible day may have changed.
      if (!option || latest.current.options !== options) return;
      setSelection({ from: options, option });
      latest.current.callBack?.(option.key);
    });
  }

  return (
    <View>
      <View style={[s.udr, s.uac, s.minh(44)]}>
        <Text style={[s.mr(4), s.fSize(14), s.fWeight('600'), s.color(palette.ink)]}>
          期望送货日期
        </Text>
        <TitleMessage
          title="期望送货日期说明"
          iconColor={palette.accent}
          message="最终时效以订单分拣审核传至物流系统为准，如发货分拣延期，时效顺延"
        />
        <Button onPress={pick} style={[s.uf1, s.udr, s.uac, s.uje, s.minh(44)]}>
          {chosenOption ? (
            <Text style={[s.fSize(14), s.color(palette.ink)]}>
              {chosenOption.value}
              <Text style={s.color(palette.accent)}>[{chosenOption.week}]</Text>
              {deliveryTime}
            </Text>
          ) : (
            <Text style={[s.fSize(14), s.color('#AAAAAA')]}>请选择</Text>
          )}
          <IconSvg type="iconjinru1" width={14} height={14} newfill="#AAA" />
        </Button>
      </View>
      {chosenOption && hideDeliveryDate !== 1 && (
        <Text style={[s.pb(10), s.fSize(12), s.lh(18), s.color(palette.waiting)]}>
          17:00前下单，预计{chosenOption === options[0] && '最快'}
          {chosenOption.value}
          {deliveryTime}送达
        </Text>
      )}
    </View>
  );
}
