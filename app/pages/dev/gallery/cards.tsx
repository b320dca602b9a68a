/*
 * Keeps the period that Overview's controls change, loads the figures for it and hands both to the
 * cards below, so that they follow one choice. The cards that take a store's code get neither the
 * figures nor the period. The last two repeat earlier cards without data, to show them empty.
 */
import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../../api';
import type { EvaluationFigures } from '../../../api/records/figures';
import {
  ActivitySpe,
  GrossProfit,
  GrossProfitSpe,
  Overview,
  PickupSummary,
  PickupSummarySpe,
  RetailSpe,
  Sale,
  StockSpe,
  AtomicStyles as s,
} from '../../../ComponentLibrary';
import { ExpandMaintain, SalesSummary, Stock } from '../../../library';

const storeCode = 'S700101';

/** The home tab's cards with and without figures, and cards that no page uses yet. */
export function Cards() {
  // Undefined until the first answer arrives, so the cards start without figures.
  const [data, setData] = useState<EvaluationFigures>();
  const [type, setType] = useState(1);
  // Month and year are kept apart, so switching the type back and forth loses neither choice.
  const [month, setMonth] = useState(dayjs().format('YYYY-MM'));
  const [year, setYear] = useState(dayjs().format('YYYY'));
  const [view, setView] = useState(1);
  // Type 1 selects the month, such as '2024-05'; another type selects the year, such as '2024'.
  const selectDate = type === 1 ? month : year;
  // Runs on mount and whenever the selected text changes, which includes a switch of type. The
  // previous figures stay on the cards until the new ones arrive.
  useEffect(() => {
    const fields = { kdvCode: 'V8001001', queryTime: selectDate, type: 'month' };
    ask(api.evaluation_findComprehensiveEvaluationNewnd_GET, fields).then(setData);
  }, [selectDate]);
  const period = { selectType: type, selectDate };
  return (
    <View style={s.mlr(-12)}>
      <Overview
        selectType={type}
        setSelectType={setType}
        selectDate={month}
        setSelectDate={setMonth}
        selectYear={year}
        setSelectYear={setYear}
        coreIndicators={view}
        setCoreIndicators={setView}
        data={data}
      />
      <Sale data={data} {...period} />
      <PickupSummary data={data} {...period} />
      <GrossProfit data={data} {...period} />
      <SalesSummary />
      <Stock />
      <ExpandMaintain />
      <PickupSummarySpe kdvShopCode={storeCode} />
      <RetailSpe kdvShopCode={storeCode} />
      <GrossProfitSpe kdvShopCode={storeCode} />
      <ActivitySpe kdvShopCode={storeCode} />
      <StockSpe kdvShopCode={storeCode} />
      <PickupSummary {...period} />
      <GrossProfit {...period} />
    </View>
  );
}
