import { useState } from 'react';
import { ImageBackground, View } from 'react-native';
import { MainApiClient as api, dms } from '../api';
import type { SalesTotal } from '../api/records/figures';
import { CardChart } from '../business/cards/CardChart';
import { DashCard } from '../business/cards/DashCard';
import { trendBy, withDecimals } from '../business/cards/figures';
import { pieOption } from '../business/cards/options';
import { Boxes, Change, Figure, FigureBox, Legend } from '../business/cards/parts';
import { useCardFigures, useMonthFigures, useRequestQueue } from '../business/cards/useCardFigures';
import { FiguresOf, joinedAnswers } from '../components/screen/FiguresOf';
import { toNumber } from '../components/screen/figures';
import { HelpIcon } from '../components/screen/HelpIcon';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { Button } from '../core/controls/Button';
import { Text } from '../core/controls/Text';
import { NavigationService } from '../core/NavigationService';
import bubble from '../images/home/salesSummaryTipBg.png';
import { FrontChannel } from './FrontChannel';

interface SalesProps {
  label: string;
  parts: (SalesTotal | undefined)[];
  format: (count: unknown) => string;
}

/** Total sales, split into retail and distribution. */
function Sales({ label, parts: [total, retail, normal], format }: SalesProps) {
  const slices = [
    { name: '零售', value: toNumber(retail?.count), colour: '#18D1BC' },
    { name: '分销', value: toNumber(normal?.count), colour: '#1890FF' },
  ];
  return (
    <FigureBox style={s.uf1}>
      <Figure label={label} value={total ? format(total.count) : ''} />
      <Change label="较上月 " text={total?.HB ?? ''} trend={trendBy.sign(total?.HB)} />
      <Change label="较去年 " text={total?.TB ?? ''} trend={trendBy.sign(total?.TB)} />
      <View style={s.uac}>
        <CardChart option={pieOption(slices)} size={[130, 130]} />
      </View>
      {slices.map(({ name, value, colour }) => (
        <Legend key={name} colour={colour} name={name} value={total ? format(value) : '0'} />
      ))}
    </FigureBox>
  );
}

/** This month's sales: the dealer's own retail and its distribution. */
export function SalesSummary() {
  const [showsHelp, setShowsHelp] = useState(false);
  const inTurn = useRequestQueue();
  const sales = useCardFigures('', () =>
    inTurn(async () => (await dms('homepageSalesReport', {})).report),
  );
  const report = sales.value;
  const front = useMonthFigures(api.evaluation__findOperationCenter_frontChannelnd_GET, inTurn);

  function openReport() {
    setShowsHelp(false);
    NavigationService.open('Marketreport');
  }

  return (
    <DashCard
      title="销售汇总"
      answer={joinedAnswers(sales, front)}
      titleHelp={
        <HelpIcon
          type="iconapp_shuoming"
          label="说明"
          size={14}
          colour="#AAAAAA"
          style={s.ml(-8)}
          onPress={() => setShowsHelp(!showsHelp)}
        />
      }
    >
      <FiguresOf answer={sales}>
        <Button onPress={openReport}>
          <Boxes>
            <Sales
              label="销售额(万元)"
              parts={[
                report?.salesTotalAmount,
                report?.salesRetailAmount,
                report?.salesNormalAmount,
              ]}
              format={yuan => withDecimals(toNumber(yuan) / 10_000)}
            />
            <Sales
              label="销售量(台)"
              parts={[
                report?.salesTotalQuantity,
                report?.salesRetailQuantity,
                report?.salesNormalQuantity,
              ]}
              format={count => String(count ?? '')}
            />
          </Boxes>
        </Button>
      </FiguresOf>
      <FiguresOf answer={front}>
        <FrontChannel figures={front.value} />
      </FiguresOf>
      {showsHelp && (
        <ImageBackground
          source={bubble}
          style={[s.upa, s.left(28), s.top(34), s.w(195), s.h(54), s.zindex(9), s.pt(9), s.ujc]}
        >
          <Text style={[s.fSize(13), s.color('#fff'), s.utxc]}>当前月份自营零售+分销</Text>
        </ImageBackground>
      )}
    </DashCard>
  );
}
