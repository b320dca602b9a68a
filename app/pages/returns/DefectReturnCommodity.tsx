import { dms, pages } from '../../api';
import type { Id } from '../../api/records/common';
import type { StockRow } from '../../api/records/stock';
import {
  Card,
  type DefectProductLine,
  IconSvg,
  isSameStock,
  joined,
  ListScreen,
  NavigationService,
  NoteBar,
  palette,
  StockFacts,
  stockTerms,
  useParams,
} from '../../ComponentLibrary';
import { defectKeys } from './machines';

export interface Params {
  outBoundItem: DefectProductLine[];
  isIdentifyed: number;
  orgId: Id;
  orgCode: Id;
  materialGroupCode: string;
  navGoBack: (lines: DefectProductLine[]) => void;
}

const pageSize = 10;

async function loadStock(model: string, pageNo: number, params: Partial<Params>) {
  const { orgId, materialGroupCode } = params;
  const page = await pages<StockRow>(
    dms(
      'findSingleMaterialInvList',
      {
        _loading: true,
        terms: {
          ...stockTerms({ orgId, wlzCode: materialGroupCode, wmrWarehouseType: '70' }, model),
          invStatusName: 'T',
          materialCode: '',
        },
        page: { pageNo, pageSize },
      },
      { as: 'dealer', silent: true },
    ),
    { size: pageSize },
  );
  // 0 pages means that the gateway hasn't counted them.
  return page.totalPage === 0 ? { list: page.list, more: page.list.length >= pageSize } : page;
}

/** Finds damaged goods in the stock, and opens the page that enters their machines. */
export default function DefectReturnCommodity() {
  const params = useParams<Params>();
  const { outBoundItem = [], isIdentifyed, orgCode, navGoBack } = params;
  const open = (row: StockRow) =>
    NavigationService.navigate('DefectReturnMachine', {
      isIdentifyed,
      ckdItemArr: outBoundItem,
      isDefectiveReturn: false,
      navGoBack,
      selectObj: { ...row, organizationCode: orgCode },
    });
  return (
    <ListScreen<StockRow>
      title="产品信息"
      search={{ term: 'model', placeholder: '请输入产品信息', minLength: 3 }}
      header={<NoteBar>此处只查询 T 批次库存</NoteBar>}
      load={async ({ model }, pageNo) =>
        model ? loadStock(`${model}`, pageNo, params) : { list: [], totalPage: 0 }
      }
      row={row => (
        <Card onPress={() => open(row)}>
          <StockFacts
            stock={row}
            name={joined('/', row.zzprdmodel || row.model, row.colour)}
            grade={row.invStatusName}
            counts={[['可用', row.bigQty ?? 0]]}
            notes={[
              ['体积：', `${row.volume ?? 0}m³`],
              ['物料编码：', row.materialCode],
              ['物料组: ', row.materialGroupName],
              ['仓库：', row.warehouseName],
            ]}
            right={
              outBoundItem.some(line => isSameStock(line, row, defectKeys)) && (
                <IconSvg type="maskSelected" width={16} height={11} newfill={palette.accent} />
              )
            }
          />
        </Card>
      )}
      empty="暂无数据"
      emptyText={({ model }) => (model ? undefined : '输入产品信息后查询')}
    />
  );
}
