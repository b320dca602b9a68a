import dayjs from 'dayjs';
import { useState } from 'react';
import { View } from 'react-native';
import { ask, StoreInspectionClient as terminalApi } from '../../../api';
import type { SoldInStore } from '../../../api/records/stores';
import {
  Link,
  LoadedCard,
  LoadedFigure,
  money,
  NavigationService,
  palette,
  pickRange,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import type { DateSpan } from '../../../components/calendar/RangeSheet';
import { codeOf, type StoreGroup } from '../materialGroups';

const presetPeriods = () => {
  const today = dayjs();
  const lastYear = today.subtract(1, 'year');
  return [
    { name: '本月', start: today.startOf('month'), end: today },
    { name: '今年', start: today.startOf('year'), end: today },
    { name: '去年', start: lastYear.startOf('year'), end: lastYear.endOf('year') },
  ];
};

const Figure = ({ name, value }: { name: string; value: string }) => (
  <View style={s.uf1}>
    <Text style={[s.fSize(20), s.fWeight('600'), s.color(palette.ink)]}>
      <LoadedFigure>{value}</LoadedFigure>
    </Text>
    <Text style={[s.mt(2), s.fSize(12), s.color(palette.muted)]}>{name}</Text>
  </View>
);

interface Props {
  storeCode: string;
  groups: StoreGroup[];
  group: StoreGroup;
}

export function StoreSales({ storeCode, groups, group }: Props) {
  const [{ start, end }, setPeriod] = useState<DateSpan>(() => presetPeriods()[0] as DateSpan);
  const formatSpan = (format: string) => ({ start: start.format(format), end: end.format(format) });
  const { start: startTime, end: endTime } = formatSpan('YYYY-MM-DD');
  const compactDates = formatSpan('YYYYMMDD');
  const terms = {
    storeCode,
    materialGroupCode: codeOf(group),
    startDate: compactDates.start,
    endDate: compactDates.end,
  };

  async function pick() {
    const newPeriod = await pickRange({
      title: '销售时间',
      named: presetPeriods(),
      max: dayjs(),
      start,
      end,
    });
    if (newPeriod) setPeriod(newPeriod);
  }
  return (
    <LoadedCard<SoldInStore>
      title="销售明细"
      onTitlePress={() =>
        NavigationService.navigate('StoreSalesDetail', {
          storeCode,
          startTime,
          endTime,
          category: groups,
          selectedItem: group,
        })
      }
      right={<Link inline label={`${startTime} ~ ${endTime}`} onPress={pick} />}
      dependsOn={terms}
      load={async () =>
        (await ask(terminalApi.app_nearStores_queryAllStoreSalesQvzdo_POST, terms)) ?? {}
      }
      placeholder={{}}
    >
      {({ sumSales, sumPrice }) => (
        <View style={s.udr}>
          <Figure name="数量（台）" value={`${sumSales ?? '--'}`} />
          <Figure name="销售额（元）" value={sumPrice === undefined ? '--' : money(sumPrice)} />
        </View>
      )}
    </LoadedCard>
  );
}
