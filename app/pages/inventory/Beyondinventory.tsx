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
import { AgedFacts, ageBar, ageCriterion, ageIn, grade, less, state } from './age';

const bar = ageBar(false, api.exceedStockList_getStockByOrgIdnd_POST);
const criteria = [
  dateRange('入库时间', 'dateStart', 'dateEnd'),
  text('产品型号', 'productName'),
  text('物料号', 'matnr'),
  ageCriterion,
  numberRange('超共享限制天数', 'exceedDaysStart', 'exceedDaysEnd'),
  choice('是否预警', 'isWarning', { Y: '是', N: '否' }),
  choice('共享标识', 'shareFlag', [
    { key: '1', name: '已共享' },
    { key: '0', name: '未共享' },
  ]),
  grade,
  state,
];

/** Told once on each phone. */
async function explain() {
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
        ['可用', less(of.avbshareqty, of.checkqty) || '无'],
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

/** Stock that has got too old, and can be offered to other dealers. */
export default function Beyondinventory() {
  const [choosing, setChoosing] = useState(false);
  const [only, setOnly] = useState<OverAgeStock[]>();

  async function begin() {
    setChoosing(true);
    await explain();
  }
  return (
    <ListScreen<OverAgeStock>
      title="库龄查询"
      header={choosing && <NoteBar>勾选需要共享的商品，再点“下一步”</NoteBar>}
      bar={bar}
      drawer={criteria}
      sendsEmpty
      load={terms =>
        pages(api.exceedStockList_exceedStockListhtm_POST, ageIn(terms), {
          unpaged: true,
        })
      }
      keyOf={({ wmrId }) => wmrId}
      row={stock => <StockCard of={stock} />}
      onlyRows={only}
      onFresh={() => setOnly(undefined)}
      batch={
        choosing
          ? {
              refuse: ({ avbshareqty }) =>
                Number(avbshareqty) > 0 ? undefined : `本品类的可共享数量为${avbshareqty ?? 0}!`,
              actions: [
                {
                  label: '查看已选',
                  always: !!only,
                  run: chosen => setOnly(only ? undefined : chosen),
                },
                {
                  label: '下一步',
                  emptyMessage: '请先选择需求共享的品类',
                  run: data =>
                    NavigationService.navigate('Beyondapply', {
                      data,
                      onShared: () => setChoosing(false),
                    }),
                },
              ],
            }
          : undefined
      }
      footer={() => !choosing && <MainButton label="申请共享" onPress={begin} />}
      reloadOn="focus"
      empty="暂无数据"
    />
  );
}
