import type { ReturnReceipt } from '../../api/records/returns';
import { Card } from '../../components/screen/Card';
import { Code } from '../../components/screen/Code';
import { DetailScreen } from '../../components/screen/DetailScreen';
import { type Fact, Facts } from '../../components/screen/Facts';
import { ChipRow } from '../../components/screen/form/ChipRow';
import { Pictures } from '../../components/screen/Pictures';
import { joined } from '../../components/screen/phrases';
import { useStateOf } from '../../components/screen/useStateOf';
import { GoodsCard, type OrderedGoods } from '../order/GoodsCard';

/** A return of goods, in the same form for all back ends. */
export interface ReturnRecord {
  code: string;
  status: string;
  type?: string;
  goods: OrderedGoods[];
  /** Only for returns to this dealer: the receipts, which may still be missing. */
  receipts?: ReturnReceipt[];
  /** The order with which the goods were bought. */
  order: Fact;
  /** Account and name, if they are known. */
  creator: (string | number | undefined)[];
  created?: string;
  organisation?: string;
  reason?: string;
  /** Why the return was cancelled. */
  cancelled?: string;
  pictures?: string[];
}

function Receipts({ of }: { of: ReturnReceipt[] }) {
  const [chosen, choose] = useStateOf(of, of[0]);
  return (
    chosen && (
      <Card title="入库信息">
        {of.length > 1 && (
          <ChipRow
            label="入库单"
            options={of.map(receipt => ({
              key: receipt.documentNum,
              name: receipt.documentNum,
              receipt,
            }))}
            chosen={chosen.documentNum}
            onPick={({ receipt }) => choose(receipt)}
          />
        )}
        <Facts
          rows={[
            ['状态：', chosen.statusName],
            ['入库单号：', chosen.documentNum, { copy: true }],
            ['入库仓库：', chosen.wmrInWarehouseName],
            ['创建时间：', chosen.documentDate],
          ]}
        />
      </Card>
    )
  );
}

interface Props {
  title: string;
  load: () => Promise<ReturnRecord>;
}

export const ReturnPage = ({ title, load }: Props) => (
  <DetailScreen title={title} load={load}>
    {({ creator, reason, cancelled, pictures = [], receipts, ...back }) => (
      <>
        <Card title="退货信息" right={back.status}>
          <Code>{back.code}</Code>
          <Facts rows={[['订单类型：', back.type, { when: back.type }]]} />
        </Card>
        {receipts && <Receipts of={receipts} />}
        {(receipts || back.goods.length > 0) && <GoodsCard goods={back.goods} />}
        <Card title="基本信息">
          <Facts
            rows={[
              back.order,
              ['创建人：', joined('-', ...creator), { when: creator.some(Boolean) }],
              ['创建时间：', back.created],
              ['销售组织：', back.organisation],
              ['退货原因：', reason, { when: reason }],
              ['附件：', <Pictures key="pictures" urls={pictures} />, { when: pictures.length }],
              ['取消原因：', cancelled, { when: cancelled }],
            ]}
          />
        </Card>
      </>
    )}
  </DetailScreen>
);
