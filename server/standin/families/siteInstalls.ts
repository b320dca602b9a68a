import { type Context, type Fields, main, refuse, relayed } from '../kit';
import { customerOf } from '../world/accounts';
import { productOf } from '../world/products';
import type { Project } from '../world/projects';
import { reportRepair } from '../world/repairs';

/** The number of a building site's installations. */
export const installCode = ({ code }: Pick<Project, 'code'>) => `${code}AZ001`;

/** Finds a building site. `holder` is the agent for an agent's sites, and the dealer itself for the maker's. */
const siteOf = ({ world, account }: Context, holder: unknown, code: unknown) => {
  const agent = world.customers.find(({ kdvCode }) => kdvCode === holder);
  return (
    world.projects.find(
      project =>
        installCode(project) === code &&
        project.customerId === account.customerId &&
        project.sellerId === agent?.id,
    ) ?? refuse('未查询到该工程待安装的产品')
  );
};

/** The codes for parts of a day. */
const slots: Record<string, number> = { 全天: 1, 上午: 2, 下午: 3, 晚上: 4 };

/** The machines of a building site that still have to be installed. */
const uninstalledAt = ({ world }: Context, project: Project) =>
  project.lines.map(({ productId, agreed }) => {
    const { model, colour } = productOf(world, productId);
    const reportedCount = world.repairs
      .filter(repair => repair.projectCode === installCode(project) && repair.product === model)
      .reduce((sum, { quantity = 1 }) => sum + quantity, 0);
    return {
      productId,
      product: model,
      brand: '澜岳',
      color: colour,
      toInstallNum: agreed - reportedCount,
    };
  });

export const siteInstallFamily = [
  ...main({
    'GET /epinstall/params.nd': () => ({
      data: [
        {
          fieldName: 'installModel',
          params: ['壁挂式安装', '座式安装', '嵌入式安装'].map((name, index) => ({
            code: `AZ0${index + 1}`,
            name,
          })),
        },
      ],
    }),
    'GET /custShop/querySupListByMatkl.nd': ({ world, account, fields }) => {
      const group = world.materialGroups.find(({ code }) => code === fields.matklCode);
      const maker = world.organisations.find(({ id }) => id === group?.orgId);
      const { parentKdvCode } = customerOf(world, account);
      const agent = world.customers.find(({ kdvCode }) => kdvCode === parentKdvCode);
      return {
        data: [
          ...(maker ? [{ key: maker.code, value: maker.name, flag: 0, isStock: 1 }] : []),
          ...(agent
            ? [{ key: agent.kdvCode, value: agent.customerName, flag: 1, isStock: 0 }]
            : []),
        ],
      };
    },
  }),
  ...relayed({
    queryQvzInstall: context => {
      const project = siteOf(context, context.fields.custId, context.fields.projectCode);
      return {
        data: uninstalledAt(context, project).filter(({ toInstallNum }) => toInstallNum > 0),
      };
    },
    saveInstallToQuorin: context => {
      const { world, account, fields } = context;
      const content: Fields[] = fields.content;
      for (const line of content) {
        const project = siteOf(context, line.creator, line.projectCode);
        const machine = uninstalledAt(context, project).find(
          entry => entry.product === line.applyProductModel,
        );
        if (!machine || machine.toInstallNum < line.batchTotalNum) refuse('报装数量超过待安装数量');
      }
      const store = world.stores.find(({ customerId }) => customerId === account.customerId);
      for (const line of content) {
        reportRepair(world, {
          customerId: account.customerId,
          storeId: store?.id ?? 0,
          type: 1,
          userName: line.applyCustomerName,
          userPhone: line.applyCustomerTel,
          userAddress: line.applyAddress,
          town: line.townId,
          product: line.applyProductModel,
          day: line.appointmentDateStr,
          range: slots[line.appointmentTime] ?? 1,
          describe: '',
          scripUrl: '',
          projectCode: line.projectCode,
          quantity: line.batchTotalNum,
        });
      }
    },
  }),
];
