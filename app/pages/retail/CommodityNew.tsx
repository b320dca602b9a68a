import { dms, options } from '../../api';
import type { StockRow } from '../../api/records/stock';
import { loadStockPage, samples, sets, singles } from '../../business/stock/loadStock';
import {
  Card,
  choices,
  gradeOf,
  IconSvg,
  isSameStock,
  ListScreen,
  materialOf,
  NoteBar,
  palette,
  StockFacts,
  type StockQuery,
  stockFields,
  useParams,
} from '../../ComponentLibrary';
import { isOne } from '../../core/CommonUtils';
import { ShownError } from '../../core/ShownError';
import { KindTag } from './KindTag';
import { dealerPrice, retailPrice } from './prices';
import { useTake } from './useTake';

export interface Params extends StockQuery {
  /** The lines that the document has already. */
  outBoundItem: { data?: StockRow }[];
}

const kinds = {
  term: 'list',
  options: [
    { key: sets, name: '套机' },
    { key: singles, name: '单机' },
  ],
};
const kindsAndSamples = { ...kinds, options: [...kinds.options, { key: samples, name: '样机' }] };

/** By these the lines that a document has already are marked. */
const marked = [...stockFields, 'priceGroupNumber' as const];

const isSample = ({ defaultUrl }: StockRow) => defaultUrl === samples;
const kindOf = (row: StockRow) => (isSample(row) ? '样机' : row.taoji ? '套机' : '单机');

const owners = choices(
  '选择货主',
  'ownerNumber',
  async () => {
    const asked = dms('findOwners', {}, { as: 'dealer' });
    const list = await options(asked, { key: 'mdmCode' });
    return list.map(({ key, name, child }) => ({
      key,
      name: `${child ? '子账户' : '主账户'}-${key}-${name}`,
    }));
  },
  { when: ({ list }) => list !== samples },
);

/** Picks one line of the dealer's own stock for a document that another page enters. */
export default function CommodityNew() {
  const { outBoundItem = [], ...question } = useParams<Params>();
  const { defaultUrl, kdvCode, orgShow } = question;
  const take = useTake();

  async function pick(row: StockRow) {
    if (isSample(row) && !(Number(row.bigQty) > 0))
      throw new ShownError('无可用数量，请重新选择', 'info');
    const [price, xsjg] = await Promise.all([
      kdvCode ? dealerPrice(kdvCode, row) : undefined,
      isOne(question.isLingshou) ? row.xsjg : retailPrice(row),
    ]);
    take({ ...row, xsjg }, price);
  }

  return (
    <ListScreen<StockRow>
      title="产品信息"
      tabs={defaultUrl && (isOne(question.isLingshouluru) ? kindsAndSamples : kinds)}
      search={{
        term: 'model',
        placeholder: '请输入产品型号',
        initial: question.type,
        minLength: 3,
        scan: isOne(question.isLingshouluru),
      }}
      bar={isOne(question.isShowShipper) ? [owners] : []}
      header={question.promptText && <NoteBar>{question.promptText}</NoteBar>}
      load={(narrowed, pageNo) => loadStockPage(question, narrowed, pageNo)}
      row={row => (
        <Card onPress={() => pick(row)}>
          <StockFacts
            stock={row}
            grade={gradeOf(row)}
            counts={[
              ['可用', row.bigQty],
              ['实际', row.totalBig],
              ['预留库存', row.bigQtyLock || 0],
            ]}
            notes={[
              ['货主: ', isOne(row.isChooseOwnerNumber) && row.ownerName],
              ['物料编码: ', materialOf(row)],
              ['组织：', orgShow && row.orgName],
              ['仓库: ', row.warehouseName],
              ['库存状态：', row.invTypeName],
              ['物料组：', row.materialGroupName],
              ['定价组：', row.priceGroupName],
              ['入库时间：', row.inInvDate],
            ]}
            right={
              <>
                {outBoundItem.some(({ data }) => data && isSameStock(data, row, marked)) && (
                  <IconSvg type="maskSelected" width={16} height={11} newfill={palette.accent} />
                )}
                {defaultUrl && <KindTag name={kindOf(row)} />}
              </>
            }
          />
        </Card>
      )}
      empty="暂无数据"
    />
  );
}
