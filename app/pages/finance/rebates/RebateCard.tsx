import { View } from 'react-native';
import type { Rebate } from '../../../api/records/rebates';
import {
  Actions,
  Card,
  Facts,
  Price,
  palette,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import { NavigationService } from '../../../core/NavigationService';
import { dateFact, type Stage, stageAmounts } from './rebate';

interface Props {
  rebate: Rebate;
  stage: Stage;
  /** The month of the list, such as "2024-05". */
  date?: string;
  buttonLabel: string;
}

export function RebateCard({ rebate, stage, date, buttonLabel }: Props) {
  const { label, value, colour } = stageAmounts(rebate, stage);
  return (
    <Card title={rebate.activityName} right={rebate.businessType} rightColour={palette.muted}>
      <Facts
        small
        rows={[
          [...dateFact(rebate, stage), { fallback: '' }],
          ['结算单号：', rebate.settlementNumber, { when: stage > 0 }],
        ]}
      />
      <View style={[s.udr, s.uac, s.ujb, s.mt(6)]}>
        <View style={[s.udr, s.uac, { columnGap: 6 }]}>
          <Text style={[s.fSize(13), s.color(palette.muted)]}>{label}</Text>
          <Price value={value} size={18} colour={colour} />
        </View>
        <Actions
          row={rebate}
          of={[
            {
              label: buttonLabel,
              run: item =>
                NavigationService.navigate('PolicyRebateDetail', { item, type: stage, date }),
            },
          ]}
        />
      </View>
    </Card>
  );
}
