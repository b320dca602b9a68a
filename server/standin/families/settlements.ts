import dayjs from 'dayjs';
import { timeIn } from '../dates';
import { type Context, type Fields, main, mainOpen, page, refuse, terminal } from '../kit';
import { webPage } from '../webPage';
import type { World } from '../world';
import { dealerByCode } from '../world/accounts';
import { productOf } from '../world/products';
import { amountOf, sumOf } from '../world/rebates';
import {
  answerSettlements,
  policyBehind,
  policyOf,
  rebatesOf,
  rewardsOf,
  type Settlement,
} from '../world/settlements';

/** Dealers only see their own rebates. */
function dealerOf({ world, account, fields }: Context) {
  const dealer = dealerByCode(world, fields.merchantMdmCode);
  return dealer?.id === account.customerId ? dealer.id : refuse('无权查看该商家');
}

/** Some services want "202405", some "2024-05". */
const monthIn = (text: unknown) => `${text ?? ''}`.replace(/^(\d{4})(\d\d)$/, '$1-$2');

const lasting = (month: string) => ({
  startTime: `${month}-01`,
  endTime: dayjs(`${month}-01`).endOf('month').format('YYYY-MM-DD'),
});

const codeOf = (world: World, groupId: number) =>
  world.materialGroups.find(({ id }) => id === groupId)?.code;

const isOf = (world: World, { productCode }: Fields) => {
  const wanted = productCode || undefined;
  return ({ groupId }: { groupId: number }) => !wanted || codeOf(world, groupId) === wanted;
};

function rowOf(world: World, settlement: Settlement) {
  const { policyName, ...policy } = policyBehind(world, settlement);
  return {
    ...policy,
    activityName: policyName,
    promotionPlan: policyName,
    contractTlpId: 1,
    ...lasting(dayjs(`${settlement.month}-01`).subtract(1, 'month').format('YYYY-MM')),
    settlementNumber: settlement.number,
    rewardAmount: amountOf(settlement),
  };
}

const rewardLines = (world: World, rewards: Settlement['rewards'], fields: Fields) => {
  const lines = rewards.map(({ orderId, productId, quantity, paid, reward }) => ({
    orderNumber: world.orders.find(({ id }) => id === orderId)?.code,
    qvzIsExist: 1,
    qvzOrderId: orderId,
    productId,
    amout: quantity,
    amountToPay: paid,
    materialDescription: productOf(world, productId).model,
    estimatedRewardAmount: reward,
  }));
  const { list: records, totalRows: total } = page(lines, {
    pageNo: fields.pageNum,
    pageSize: fields.pageSize,
  });
  return { data: { records, total } };
};

/** The lines of one settlement. */
function linesOf(ask: Context) {
  const { world, fields } = ask;
  const dealer = dealerOf(ask);
  const found = world.settlements.find(
    settlement => settlement.customerId === dealer && settlement.number === fields.settlementNumber,
  );
  return rewardLines(world, found?.rewards ?? [], fields);
}

/** The settlements with the given ids, or all of a month. */
function asked(ask: Context) {
  const { world, fields } = ask;
  const dealer = dealerOf(ask);
  const named: string[] | undefined = fields.clearingSheetNoList;
  const month = monthIn(fields.monthDate || fields.accountPeriod);
  const own = world.settlements
    .filter(settlement => settlement.customerId === dealer)
    .filter(isOf(world, fields));
  return named
    ? own.filter(({ number }) => named.includes(number))
    : own.filter(settlement => settlement.month === month);
}

export const settlementFamily = [
  ...terminal({
    getOngoingPolicy: ask => {
      const { world, fields } = ask;
      const month = monthIn(fields.monthDate);
      const running = rewardsOf(world, dealerOf(ask), month)
        .filter(isOf(world, fields))
        .map(({ groupId, rewards }) => {
          const {
            policyName: activityName,
            policyType: businessType,
            ...policy
          } = policyOf(world, groupId, month);
          const estimatedAmount = amountOf({ rewards });
          const models = new Set(rewards.map(({ productId }) => productOf(world, productId).model));
          return {
            ...policy,
            activityName,
            businessType,
            ...lasting(month),
            contractTlpId: 1,
            estimatedAmount,
            models: models.size,
          };
        });
      return {
        data: {
          modelCount: running.reduce((sum, { models }) => sum + models, 0),
          totalEstimatedAmount: running.reduce((sum, one) => sum + one.estimatedAmount, 0),
          ongoingPolicyVOList: running,
        },
      };
    },
    retrievePendingConfirmationSubmissions: ask => {
      const found = asked(ask);
      const [pending, contested] = (['pending', 'contested'] as const).map(state =>
        found.filter(settlement => settlement.state === state),
      ) as [Settlement[], Settlement[]];
      return {
        data: {
          pendingConfirmationTotalAmount: sumOf(pending),
          pendingConfirmationCount: pending.length,
          underAppealTotalAmount: sumOf(contested),
          underAppealCount: contested.length,
          pendingOrAppealDataVOList: pending.map(settlement => rowOf(ask.world, settlement)),
        },
      };
    },
    generatePolicyStatementSummary: ask => {
      const month = monthIn(ask.fields.monthDate);
      const { figures } = rebatesOf(ask.world, dealerOf(ask), month);
      return {
        data: {
          confirmAmountSum: figures.rbDebit,
          claimAmountSum: figures.rbCredit,
          availableBalanceSum: figures.rbBalance,
          lastMonthBalanceSum: figures.rbInit,
          lastUpdateTime: timeIn(ask.world),
        },
      };
    },
    fetchDetailsForCompletedConfirmation: ask => {
      const { world, fields } = ask;
      const agreed = (one: Settlement) => ({
        ...rowOf(world, one),
        confirmationTime: one.confirmed,
      });
      if (fields.clearingSheetNoList)
        return {
          data: asked(ask)
            .filter(settlement => settlement.state === 'confirmed')
            .map(agreed),
        };
      const month = monthIn(fields.accountPeriod);
      const { confirmed, cashed } = rebatesOf(world, dealerOf(ask), month);
      return {
        data: [
          ...confirmed.filter(isOf(world, fields)).map(agreed),
          ...cashed.filter(isOf(world, fields)).map(settlement => rowOf(world, settlement)),
        ],
      };
    },
    confirmSettlementFeedbackKestrovaInterface: ({ world, account, fields }) => {
      const answers: Fields[] = fields.kestrovaStatusConfirmationResponseDto;
      answerSettlements(
        world,
        account.customerId,
        answers.map(({ clearingsheetNo: number, feedbackStatus, appealReason: reason }) => ({
          number,
          reason,
          agreed: feedbackStatus === '1',
        })),
      );
      return { code: 200 };
    },
    getContractInfoByContractNo: ({ origin, fields }) => ({
      code: 200,
      data: `${origin}/kdvapi/policy/${fields.contractNo}`,
    }),

    queryOngoingPolicyRewardList: ask => {
      const month = monthIn(ask.fields.monthDate);
      const running = rewardsOf(ask.world, dealerOf(ask), month).find(
        ({ groupId }) =>
          policyOf(ask.world, groupId, month).contractNumber === ask.fields.contractNumber,
      );
      return rewardLines(ask.world, running?.rewards ?? [], ask.fields);
    },
    obtainSettlementRewardDetails: linesOf,
    queryRewardDetailsForSettlementConfirmation: linesOf,
  }),
  ...main({
    'GET /fast/cust/custPolicyInfoList/page.nd': ({ world, origin, fields }) => {
      const months = Array.from({ length: 6 }, (_, ago) => dayjs().subtract(ago, 'month'));
      const contracts = months.flatMap(month =>
        world.materialGroups.map(({ id }) => {
          const { policyName, contractNumber, policyType } = policyOf(
            ...[world, id, month.format('YYYY-MM')],
          );
          return {
            contractName: `${policyName}合同`,
            contractNo: contractNumber,
            policyType,
            createdDateStr: month.date(1).format('YYYY-MM-DD'),
            url: `${origin}/kdvapi/policy/${contractNumber}`,
          };
        }),
      );
      const { contractName, contractNo, contractType, createdDateS, createdDateE } = fields;
      const found = contracts.filter(
        contract =>
          contract.contractName.includes(contractName) &&
          contract.contractNo.includes(contractNo) &&
          contract.policyType.includes(contractType) &&
          (!createdDateS || contract.createdDateStr >= createdDateS) &&
          (!createdDateE || contract.createdDateStr <= createdDateE),
      );
      const { list, totalPage: totalPages } = page(found, fields);
      return { list, totalPages };
    },
  }),
  ...mainOpen({
    'GET /policy/{number}': ({ fields }) =>
      webPage('政策说明', `<h2>${fields.number}</h2><p>按当月提货金额的2%返利，次月结算。</p>`),
  }),
];
