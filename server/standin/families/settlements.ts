import dayjs from 'dayjs';
import { timeIn } from '../dates';
import { type Context, type Fields, main, mainOpen, page, refuse, relayed } from '../kit';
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

/** Finds the dealer of a request, and refuses requests for others. */
function dealerOf({ world, account, fields }: Context) {
  const dealer = dealerByCode(world, fields.merchantMdmCode);
  return dealer?.id === account.customerId ? dealer.id : refuse('无权查看该商家');
}

/** Converts "202405" to "2024-05". The services use different forms. */
const monthIn = (text: unknown) => `${text ?? ''}`.replace(/^(\d{4})(\d\d)$/, '$1-$2');

const monthPeriod = (month: string) => ({
  startTime: `${month}-01`,
  endTime: dayjs(`${month}-01`).endOf('month').format('YYYY-MM-DD'),
});

const codeOf = (world: World, groupId: number) =>
  world.materialGroups.find(({ id }) => id === groupId)?.code;

const matchesGroup = (world: World, { productCode }: Fields) => {
  const groupCode = productCode || undefined;
  return ({ groupId }: { groupId: number }) => !groupCode || codeOf(world, groupId) === groupCode;
};

function rowOf(world: World, settlement: Settlement) {
  const { policyName, ...policy } = policyBehind(world, settlement);
  return {
    ...policy,
    activityName: policyName,
    promotionPlan: policyName,
    contractTlpId: 1,
    ...monthPeriod(dayjs(`${settlement.month}-01`).subtract(1, 'month').format('YYYY-MM')),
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

function linesOf(context: Context) {
  const { world, fields } = context;
  const dealer = dealerOf(context);
  const settlement = world.settlements.find(
    settlement => settlement.customerId === dealer && settlement.number === fields.settlementNumber,
  );
  return rewardLines(world, settlement?.rewards ?? [], fields);
}

/** The settlements with the given ids, or all of a month. */
function matchingSettlements(context: Context) {
  const { world, fields } = context;
  const dealer = dealerOf(context);
  const numbers: string[] | undefined = fields.clearingSheetNoList;
  const month = monthIn(fields.monthDate || fields.accountPeriod);
  const settlements = world.settlements
    .filter(settlement => settlement.customerId === dealer)
    .filter(matchesGroup(world, fields));
  return numbers
    ? settlements.filter(({ number }) => numbers.includes(number))
    : settlements.filter(settlement => settlement.month === month);
}

export const settlementFamily = [
  ...relayed({
    getOngoingPolicy: context => {
      const { world, fields } = context;
      const month = monthIn(fields.monthDate);
      const runningRebates = rewardsOf(world, dealerOf(context), month)
        .filter(matchesGroup(world, fields))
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
            ...monthPeriod(month),
            contractTlpId: 1,
            estimatedAmount,
            models: models.size,
          };
        });
      return {
        data: {
          modelCount: runningRebates.reduce((sum, { models }) => sum + models, 0),
          totalEstimatedAmount: runningRebates.reduce(
            (sum, policy) => sum + policy.estimatedAmount,
            0,
          ),
          ongoingPolicyVOList: runningRebates,
        },
      };
    },
    retrievePendingConfirmationSubmissions: context => {
      const settlements = matchingSettlements(context);
      const [pending, contested] = (['pending', 'contested'] as const).map(state =>
        settlements.filter(settlement => settlement.state === state),
      ) as [Settlement[], Settlement[]];
      return {
        data: {
          pendingConfirmationTotalAmount: sumOf(pending),
          pendingConfirmationCount: pending.length,
          underAppealTotalAmount: sumOf(contested),
          underAppealCount: contested.length,
          pendingOrAppealDataVOList: pending.map(settlement => rowOf(context.world, settlement)),
        },
      };
    },
    generatePolicyStatementSummary: context => {
      const month = monthIn(context.fields.monthDate);
      const { figures } = rebatesOf(context.world, dealerOf(context), month);
      return {
        data: {
          confirmAmountSum: figures.rbDebit,
          claimAmountSum: figures.rbCredit,
          availableBalanceSum: figures.rbBalance,
          lastMonthBalanceSum: figures.rbInit,
          lastUpdateTime: timeIn(context.world),
        },
      };
    },
    fetchDetailsForCompletedConfirmation: context => {
      const { world, fields } = context;
      const confirmedRow = (settlement: Settlement) => ({
        ...rowOf(world, settlement),
        confirmationTime: settlement.confirmed,
      });
      if (fields.clearingSheetNoList)
        return {
          data: matchingSettlements(context)
            .filter(settlement => settlement.state === 'confirmed')
            .map(confirmedRow),
        };
      const month = monthIn(fields.accountPeriod);
      const { confirmed, cashed } = rebatesOf(world, dealerOf(context), month);
      return {
        data: [
          ...confirmed.filter(matchesGroup(world, fields)).map(confirmedRow),
          ...cashed.filter(matchesGroup(world, fields)).map(settlement => rowOf(world, settlement)),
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

    queryOngoingPolicyRewardList: context => {
      const month = monthIn(context.fields.monthDate);
      const runningRebate = rewardsOf(context.world, dealerOf(context), month).find(
        ({ groupId }) =>
          policyOf(context.world, groupId, month).contractNumber === context.fields.contractNumber,
      );
      return rewardLines(context.world, runningRebate?.rewards ?? [], context.fields);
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
            world,
            id,
            month.format('YYYY-MM'),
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
      const matches = contracts.filter(
        contract =>
          contract.contractName.includes(contractName) &&
          contract.contractNo.includes(contractNo) &&
          contract.policyType.includes(contractType) &&
          (!createdDateS || contract.createdDateStr >= createdDateS) &&
          (!createdDateE || contract.createdDateStr <= createdDateE),
      );
      const { list, totalPage: totalPages } = page(matches, fields);
      return { list, totalPages };
    },
  }),
  ...mainOpen({
    'GET /policy/{number}': ({ fields }) =>
      webPage('政策说明', `<h2>${fields.number}</h2><p>按当月提货金额的2%返利，次月结算。</p>`),
  }),
];
