import { useState } from 'react';
import { MainApiClient as api, pages } from '../../api';
import type { OverAgeStock } from '../../api/records/agedStock';
import {
  Card,
  choice,
  dateRange,
  ListScreen,
  MainButton,
  NavigationService,
  NoteBar,
  notice,
  numberRange,
  palette,
  Tag,
  text,
} from '../../ComponentLibrary';
import { AppStorage } from '../../core/AppStorage';
import {
  AgedFacts,
  ageBar,
  ageInDaysFilter,
  ageTerms,
  gradeFilter,
  statusFilter,
  subtract,
} from './stockAge';

const bar = ageBar(false, api.exceedStockList_getStockByOrgIdnd_POST);
const criteria = [
  dateRange('入库时间', 'dateStart', 'dateEnd'),
  text('产品型号', 'productName'),
  text('物料号', 'matnr'),
  ageInDaysFilter,
  numberRange('超共享限制天数', 'exceedDaysStart', 'exceedDaysEnd'),
  choice('是否预警', 'isWarning', { Y: '是', N: '否' }),
  choice('共享标识', 'shareFlag', [
    { key: '1', name: '已共享' },
    { key: '0', name: '未共享' },
  ]),
  gradeFilter,
  statusFilter,
];

/** Shown only once on each phone. */
async function explainOnce() {
  if ((await AppStorage.getStore('Beyondapply')) === '1') return;
  await AppStorage.setStore('Beyondapply', '1');
  await notice({
    title: '申请共享',
    content: '勾选需要共享的商品，点击“下一步”填写共享数量，提交后由澜岳审批。',
  });
}

const isShared = ({ share }: OverAgeStock) => !!Number(share ?? 0);

const StockCard = ({ of }: { of: OverAgeStock }) => (
  <Card>
    <AgedFacts
      of={of}
      counts={[
        ['可用', subtract(of.avbshareqty, of.checkqty) || '无'],
        ['可共享', of.avbshareqty],
      ]}
      notes={[
        ['超共享限制天数', `(${Number(of.overduedays) || '无'})`],
        ['是否预警：', of.isWarning],
        ['库存状态：', of.invtypeName],
        ['货主：', of.ownerName],
      ]}
      right={
        <Tag
          text={isShared(of) ? '已共享' : '未共享'}
          colour={isShared(of) ? undefined : palette.waiting}
        />
      }
    />
  </Card>
);

/** Stock that has exceeded its age limit. The user can apply to share it with other dealers. */
export default function Beyondinventory() {
  const [isSelecting, setIsSelecting] = useState(false);
  const [shownSelection, setShownSelection] = useState<OverAgeStock[]>();

  async function startSelection() {
    setIsSelecting(true);
    await explainOnce();
  }
  return (
    <ListScreen<OverAgeStock>
      title="库龄查询"
      header={isSelecting && <NoteBar>勾选需要共享的商品，再点“下一步”</NoteBar>}
      bar={bar}
      drawer={criteria}
      sendsEmpty
      load={terms =>
        pages(api.exceedStockList_exceedStockListhtm_POST, ageTerms(terms), {
          unpaged: true,
        })
      }
      keyOf={({ wmrId }) => wmrId}
      row={stock => <StockCard of={stock} />}
      onlyRows={shownSelection}
      onFresh={() => setShownSelection(undefined)}
      batch={
        isSelecting
          ? {
              refuse: ({ avbshareqty }) =>
                Number(avbshareqty) > 0 ? undefined : `本品类的可共享数量为${avbshareqty ?? 0}!`,
              actions: [
                {
                  label: '查看已选',
                  always: !!shownSelection,
                  run: selectedStock =>
                    setShownSelection(shownSelection ? undefined : selectedStock),
                },
                {
                  label: '下一步',
                  emptyMessage: '请先选择需求共享的品类',
                  run: data =>
                    NavigationService.navigate('Beyondapply', {
                      data,
                      onShared: () => setIsSelecting(false),
                    }),
                },
              ],
            }
          : undefined
      }
      footer={() => !isSelecting && <MainButton label="申请共享" onPress={startSelection} />}
      reloadOn="focus"
      empty="暂无数据"
    />
  );
}
