import { daysAgo, stamp } from '../dates';
import { dictionary } from './dictionaries';

interface Message {
  id: number;
  /** The group's code in its dictionary. */
  group: string;
  title: string;
  content: string;
  /** Read, or dealt with. */
  done: boolean;
  date: string;
  orgName: string;
  sourceId: string;
  targetUrl: string;
}

type Seed = [group: number, title: string, content: string, targetUrl?: string];

const make = (first: number, seeds: Seed[]): Message[] =>
  seeds.map(([group, title, content, targetUrl = ''], index) => ({
    id: first + index,
    group: `${group}`,
    title,
    content,
    done: index % 4 === 3,
    date: stamp(daysAgo(index, 8 + (index % 9))),
    orgName: '澜岳冰箱销售公司',
    sourceId: '',
    targetUrl,
  }));

export const seedMessages = () => ({
  notices: make(41001, [
    [101001, '订单已发货', '您的采购订单已由澜岳物流发出，请注意查收。'],
    [101003, '提货价调整', '冰箱部分型号提货价自下周一起调整，请留意。'],
    [101002, '物流到仓提醒', '一批货物预计明日到达崂山仓，请安排收货。'],
    [101001, '订单已签收', '您的采购订单已签收，欢迎评价本次服务。'],
    [101007, '门店巡检结果', '海岚电器香港中路店巡检已完成，有1项待整改。'],
    [101003, '政策到期提醒', '开门红提货政策将于本月底到期，剩余数量有限。'],
  ]),
  todos: make(42001, [
    [102001, '分销订单待审核', '胶州惠民电器商行提交了一张采购订单，请尽快审核。'],
    [102002, '年度合同待签署', '您有一份年度经销合同待签署。', 'contractToDo'],
    [102004, '门店整改待提交', '香港中路店陈列不达标，请在3天内提交整改照片。'],
    [102003, '考核通知单待处理', '您有一张考核通知单待确认。'],
  ]),
  announcements: make(43001, [
    [0, '关于冰箱新品上市的通知', '<p>全新法式多门系列即日起开放提货，首批政策详见附件。</p>'],
    [0, '春节期间物流安排', '<p>除夕至初三暂停发货，初四恢复正常。请提前备货。</p>'],
    [0, '经销商门户升级说明', '<p>本次升级优化了购物车与下单体验。</p>'],
    [0, '关于规范终端陈列的要求', '<p>请各门店对照陈列标准自查。</p>'],
  ]).map(announcement => ({ ...announcement, isPop: 0, later: false })),
});

export const groupName = (pid: number, group: string) =>
  dictionary(pid).find(({ code }) => `${code}` === group)?.name ?? '其他';
