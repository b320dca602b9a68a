import { dms, options } from '../../api';
import type { StockRow } from '../../api/records/stock';
import {
  listOfSamples,
  listOfSets,
  listOfSingles,
  loadStockPage,
} from '../../business/stock/loadStock';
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
import { loadDealerPrice, loadRetailPrice } from './prices';
import { useReturnRow } from './useReturnRow';

export interface Params extends StockQuery {
  /** The lines that the document already contains. Their stock is ticked. */
  outBoundItem: { data?: StockRow }[];
}

const stockTabs = {
  term: 'list',
  options: [
    { key: listOfSets, name: '套机' },
    { key: listOfSingles, name: '单机' },
  ],
};
const stockTabsWithSamples = {
  ...stockTabs,
  options: [...stockTabs.options, { key: listOfSamples, name: '样机' }],
};

/** A row is ticked if a line of the document has the same values in these fields. */
const comparedFields = [...stockFields, 'priceGroupNumber' as const];

const isSample = ({ defaultUrl }: StockRow) => defaultUrl === listOfSamples;
const kindOf = (row: StockRow) => (isSample(row) ? '样机' : row.taoji ? '套机' : '单机');

const ownerFilter = choices(
  '选择货主',
  'ownerNumber',
  async () => {
    const request = dms('findOwners', {}, { as: 'dealer' });
    const list = await options(request, { key: 'mdmCode' });
    return list.map(({ key, name, child }) => ({
      key,
      name: `${child ? '子账户' : '主账户'}-${key}-${name}`,
    }));
  },
  { when: ({ list }) => list !== listOfSamples },
);

/** Lets the user pick a row of the dealer's stock, and returns it to the page that opened this one. */
export default function CommodityNew() {
  const { outBoundItem = [], ...query } = useParams<Params>();
  const { defaultUrl, kdvCode, orgShow } = query;
  const returnRow = useReturnRow();

  async function pick(row: StockRow) {
    if (isSample(row) && !(Number(row.bigQty) > 0))
      throw new ShownError('无可用数量，请重新选择', 'info');
    const [price, xsjg] = await Promise.all([
      kdvCode ? loadDealerPrice(kdvCode, row) : undefined,
      isOne(query.isLingshou) ? row.xsjg : loadRetailPrice(row),
    ]);
    returnRow({ ...row, xsjg }, price);
  }

  return (
    <ListScreen<StockRow>
      title="产品信息"
      tabs={defaultUrl && (isOne(query.isLingshouluru) ? stockTabsWithSamples : stockTabs)}
      search={{
        term: 'model',
        placeholder: '请输入产品型号',
        initial: query.type,
        minLength: 3,
        scan: isOne(query.isLingshouluru),
      }}
      bar={isOne(query.isShowShipper) ? [ownerFilter] : []}
      header={query.promptText && <NoteBar>{query.promptText}</NoteBar>}
      load={(filter, pageNo) => loadStockPage(query, filter, pageNo)}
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
                {outBoundItem.some(
                  ({ data }) => data && isSameStock(data, row, comparedFields),
                ) && (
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
