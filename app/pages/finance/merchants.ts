import { MainApiClient as api, ask, type Option, options } from '../../api';
import type { TradedGroup } from '../../api/records/balances';
import { choice, choices, joined, type Terms } from '../../ComponentLibrary';
import { byKey, isSameKey, splitByComma } from '../../core/CommonUtils';

const tradeOf = (orgId: string) => ask(api.balance_balanceInitnd_POST, { orgId });

/** As lists tell merchants apart. */
const merchant = (key: string, name: string, kdvCode?: unknown): Option => ({
  key,
  name: joined('-', key, name),
  kdvCode,
});

/** The signed-in merchant, whether others stand below it, and with whom it trades itself. */
export async function merchants() {
  const { enterpriseUser = {}, orgList = [] } = await tradeOf('');
  const { customerCode = '', customerName = '', kdvCode, parentKdvCode } = enterpriseUser;
  return {
    own: merchant(customerCode, customerName, kdvCode),
    isMain: !parentKdvCode || parentKdvCode === kdvCode,
    organisations: orgList.map(({ id, organizationName: name }): Option => ({ key: id, name })),
  };
}

export type Merchants = Awaited<ReturnType<typeof merchants>>;

/** What the organisations sell, each family once. */
async function familiesOf({ orgIds }: Terms): Promise<Option[]> {
  const answers = await Promise.all(splitByComma(orgIds).map(tradeOf));
  const families: TradedGroup[] = answers.flatMap(({ matkls = [] }) => matkls);
  return families
    .filter(family => byKey(families, family.id, 'id') === family)
    .map(({ matklCode = '', matklName = '' }) => ({ key: matklCode, name: matklName }));
}

/** Whose accounts the dealer may look into, its own first. */
async function merchantsBelow(own: Option): Promise<Option[]> {
  const fields = { mdmCode: `${own.key}` };
  const below = await options(api.customer_getCustInfoByParentMdmCodend_POST, fields, {
    key: 'mdmCode',
    name: 'fullName',
  });
  const others = below.reverse().filter(({ key }) => !isSameKey(key, own.key));
  return [own, ...others.map(({ key, name, kdvCode }) => merchant(`${key}`, name, kdvCode))];
}

/** The accounts of one merchant, with one organisation at first. */
export function accountCriteria({ own, isMain, organisations }: Merchants) {
  const organisationsOf = async ({ customerCode, kdvCode }: Terms) =>
    customerCode === own.key
      ? organisations
      : options(
          api.comm_findOrgByCustomernd_POST,
          { customerKdvCode: `${kdvCode}` },
          { key: 'ORG_ID', name: 'ORG_NAME' },
        );
  return [
    ...(isMain
      ? [
          choice('商家', 'customerCode', () => merchantsBelow(own), {
            always: true,
            initial: () => [own],
            write: ([chosen = own]: Option[] = []) => ({
              customerCode: chosen.key,
              kdvCode: chosen.kdvCode,
            }),
          }),
        ]
      : []),
    choices('销售组织', 'orgIds', organisationsOf, {
      after: 'customerCode',
      first: true,
      every: true,
    }),
    choices('物料组', 'matklCodes', familiesOf, { after: 'orgIds', every: true }),
  ];
}
