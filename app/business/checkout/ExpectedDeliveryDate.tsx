import { useEffect, useMemo, useState } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { useCurrent } from '../../core/frames/useCurrent';
import { palette } from '../../core/palette';
import { ShownError } from '../../core/ShownError';
import { type DeliveryDateOption, deliveryDates, deliveryTime } from './deliveryDates';
import { pickDeliveryDate } from './pickDeliveryDate';
import { TitleMessage } from './TitleMessage';

interface Props {
  /** The first day on which the order can come, "2024-05-01"; empty until the form knows it. */
  defaultDate?: string;
  /** Gets the day that stands in the row, and an empty text when none does. */
  callBack?: (date: string) => void;
  /** 1: without the promise below the row. */
  hideDeliveryDate?: number;
}

/** On which day the dealer would like to have an order. */
export function ExpectedDeliveryDate({ defaultDate, callBack, hideDeliveryDate }: Props) {
  const options = useMemo(() => deliveryDates(defaultDate), [defaultDate]);
  const [picked, setPicked] = useState<{ from: typeof options; option: DeliveryDateOption }>();
  const chosen = picked?.from === options ? picked.option : options[0];
  const now = useCurrent({ options, callBack });

  useEffect(() => {
    now.current.callBack?.(options[0]?.key ?? '');
  }, [options, now]);

  function pick() {
    if (!chosen) throw new ShownError('请先填选相关信息');
    pickDeliveryDate(options, chosen).then(option => {
      // The form may have found another first day meanwhile.
      if (!option || now.current.options !== options) return;
      setPicked({ from: options, option });
      now.current.callBack?.(option.key);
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
          {chosen ? (
            <Text style={[s.fSize(14), s.color(palette.ink)]}>
              {chosen.value}
              <Text style={s.color(palette.accent)}>[{chosen.week}]</Text>
              {deliveryTime}
            </Text>
          ) : (
            <Text style={[s.fSize(14), s.color('#AAAAAA')]}>请选择</Text>
          )}
          <IconSvg type="iconjinru1" width={14} height={14} newfill="#AAA" />
        </Button>
      </View>
      {chosen && hideDeliveryDate !== 1 && (
        <Text style={[s.pb(10), s.fSize(12), s.lh(18), s.color(palette.waiting)]}>
          17:00前下单，预计{chosen === options[0] && '最快'}
          {chosen.value}
          {deliveryTime}送达
        </Text>
      )}
    </View>
  );
}
