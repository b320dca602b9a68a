import { ask, StoreInspectionClient as terminalApi } from '../../../api';
import type { StoreArchive } from '../../../api/records/stores';
import { LoadedCard, Table } from '../../../ComponentLibrary';

/** The store's exhibition area, samples and costs for each material group. */
export const Archive = ({ storeCode }: { storeCode: string }) => (
  <LoadedCard<StoreArchive[]>
    title="门店档案"
    dependsOn={storeCode}
    load={async () =>
      (await ask(terminalApi.app_nearStores_storeRecordListdo_GET, { storeCode })) ?? []
    }
  >
    {entries => (
      <Table
        sideways
        striped
        columns={[
          { title: '物料组', value: 'materialGroupName', width: 76 },
          { title: '门店等级', value: 'shopLevelName' },
          {
            title: '品牌园',
            value: ({ brandCode }) => (brandCode === '是' ? '是' : ''),
            width: 64,
          },
          { title: '展厅面积', value: 'shopArea', width: 72 },
          { title: '样机数', value: 'sample', width: 64 },
          { title: '高端样机数', value: 'highSample' },
          { title: '高端占比', value: 'highProportion', width: 72 },
          { title: '年度合计', value: 'yearSum', width: 72 },
          { title: '最近场地费用', value: 'lastPlaceCost', width: 96 },
          { title: '场地费用时间', value: 'lastPlaceTime', width: 96 },
          { title: '最近展台费用', value: 'lastStationCost', width: 96 },
          { title: '展台费用时间', value: 'lastStationTime', width: 96 },
        ]}
        rows={entries}
      />
    )}
  </LoadedCard>
);
