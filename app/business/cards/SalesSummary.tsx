import { useRef, useState } from 'react';
import { ImageBackground, View } from 'react-native';
import { MainApiClient as api, dms } from '../../api';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { NavigationService } from '../../core/NavigationService';
import { session } from '../../core/store';
import bubble from '../../images/home/salesSummaryTipBg.png';
import { HelpIcon } from '../checkout/HelpIcon';
import { Chart } from './Chart';
import { DashCard } from './DashCard';
import { FrontChannel, type FrontFigures } from './FrontChannel';
import { fixed, number, trendBy } from './figures';
import { pieOption } from './options';
import { Box, Boxes, Change, Figure, Legend } from './parts';
import { thisMonth } from './store';
import { useFigures } from './useFigures';

interface Total {
  count?: number;
  /** Against last month and against last year: "+6.2%". */
  HB?: string;
  TB?: string;
}

interface Report {
  salesTotalAmount?: Total;
  salesRetailAmount?: Total;
  salesNormalAmount?: Total;
  salesTotalQuantity?: Total;
  salesRetailQuantity?: Total;
  salesNormalQuantity?: Total;
}

interface SalesProps {
  label: string;
  parts: (Total | undefined)[];
  shown: (count: unknown) => string;
}

/** Sales as a whole, and what of them went to people and to other dealers. */
function Sales({ label, parts: [total, retail, normal], shown }: SalesProps) {
  const slices = [
    { name: '零售', value: number(retail?.count), colour: '#18D1BC' },
    { name: '分销', value: number(normal?.count), colour: '#1890FF' },
  ];
  return (
    <Box style={s.uf1}>
      <Figure label={label} value={total ? shown(total.count) : ''} />
      <Change label="较上月 " text={total?.HB ?? ''} trend={trendBy.sign(total?.HB)} />
      <Change label="较去年 " text={total?.TB ?? ''} trend={trendBy.sign(total?.TB)} />
      <View style={s.uac}>
        <Chart option={pieOption(slices)} size={[130, 130]} empty={!total} />
      </View>
      {slices.map(({ name, value, colour }) => (
        <Legend key={name} colour={colour} name={name} value={total ? shown(value) : '0'} />
      ))}
    </Box>
  );
}

/** The month's sales, the dealer's own retail and its distribution together. */
export function SalesSummary() {
  const [explained, setExplained] = useState(false);
  const before = useRef<Promise<unknown>>(undefined);
  const report = useFigures<Report>({
    ask: () => {
      const asked = dms('homepageSalesReport', {}, { ok: () => true });
      before.current = asked;
      // Its refusals are not for the user.
      return asked.then(answer => ({ ...answer, msg: '' }));
    },
    pick: answer => answer.report,
  });
  const front = useFigures<FrontFigures>({
    ask: async () => {
      await before.current;
      const fields = { kdvCode: session().kdvCode, queryTime: thisMonth() };
      return api.evaluation__findOperationCenter_frontChannelnd_GET(fields);
    },
    pick: ({ data }) => data?.frontChannel,
  });

  function openReport() {
    setExplained(false);
    NavigationService.open('Marketreport');
  }

  return (
    <DashCard
      title="销售汇总"
      beside={
        <HelpIcon
          type="iconapp_shuoming"
          label="说明"
          size={14}
          colour="#AAAAAA"
          style={s.ml(-8)}
          onPress={() => setExplained(!explained)}
        />
      }
    >
      <Button onPress={openReport}>
        <Boxes>
          <Sales
            label="销售额(万元)"
            parts={[report?.salesTotalAmount, report?.salesRetailAmount, report?.salesNormalAmount]}
            shown={yuan => fixed(number(yuan) / 10_000)}
          />
          <Sales
            label="销售量(台)"
            parts={[
              report?.salesTotalQuantity,
              report?.salesRetailQuantity,
              report?.salesNormalQuantity,
            ]}
            shown={count => String(count ?? '')}
          />
        </Boxes>
      </Button>
      <FrontChannel figures={front} />
      {explained && (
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
