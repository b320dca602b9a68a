import {
  Card,
  DetailScreen,
  palette,
  AtomicStyles as s,
  Text,
  useParams,
} from '../../ComponentLibrary';
import { Indicators, loadEvaluation } from './detail/evaluation';

const notes = [
  ...['数据时间及范围：', ' 2019年同分公司范围内，相同渠道的门店。', '指标定义：'],
  ...['1.规模：销售额', '2.坪效：销售额/展厅：销售额', '3.费率：装修及场地费用/销售额'],
  '4.高端占比：高端型号销售额/所有型号的销售额',
];

export interface Params {
  storeCode: string;
  materialCode: string;
  storeName?: string;
}

/** Compares a store with similar ones, for one material group. */
export default function StoreEvaluation() {
  const { storeCode, materialCode, storeName = '' } = useParams<Params>();
  return (
    <DetailScreen title={storeName} load={() => loadEvaluation(storeCode, materialCode)}>
      {indicators => (
        <Card title="门店综合评价">
          <Indicators of={indicators} />
          {notes.map(note => (
            <Text key={note} style={[s.mt(6), s.fSize(12), s.lh(18), s.color(palette.muted)]}>
              {note}
            </Text>
          ))}
        </Card>
      )}
    </DetailScreen>
  );
}
