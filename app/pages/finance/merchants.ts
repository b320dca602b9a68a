import { MainApiClient as api, ask, type Option, options } from '../../api';
import type { TradedGroup } from '../../api/records/balances';
import { choice, choices, ifAny, type Terms } from '../../ComponentLibrary';
import { byKey, isSameKey, listed } from '../../core/CommonUtils';

const tradeOf = (orgId: string) => ask(api.balance_balanceInitnd_POST, { orgId });

/** Whose accounts the dealer may look into, its own first, and with whom it trades itself. */
export async function merchants() {
  const { enterpriseUser = {}, orgList = [] } = await tradeOf('');
  const { customerCode = '', customerName = '', kdvCode, parentKdvCode } = enterpriseUser;
  const isMain = !parentKdvCode || parentKdvCode === kdvCode;
  const below = isMain
    ? await ifAny(
        options(
          api.customer_getCustInfoByParentMdmCodend_POST,
          { mdmCode: customerCode },
          { key: 'mdmCode', name: 'fullName' },
        ),
      )
    : [];
  const own: Option = { key: customerCode, name: customerName, kdvCode };
  return {
    own,
    all: [own, ...(below ?? []).reverse().filter(({ key }) => !isSameKey(key, own.key))],
    organisations: orgList.map(({ id, organizationName }: TradedGroup) => ({
      key: id,
      name: organizationName,
    })) as Option[],
  };
}

export type Merchants = Awaited<ReturnType<typeof merchants>>;

/** What the organisations sell, each family once. */
async function familiesOf({ orgIds }: Terms): Promise<Option[]> {
  const answers = await Promise.all(listed(orgIds).map(tradeOf));
  const families: TradedGroup[] = answers.flatMap(({ matkls = [] }) => matkls);
  return families
    .filter(family => byKey(families, family.id, 'id') === family)
    .map(({ matklCode = '', matklName = '' }) => ({ key: matklCode, name: matklName }));
}

/** The accounts of one merchant, with one organisation at first. */
export function accountCriteria({ own, all, organisations }: Merchants) {
  const organisationsOf = async ({ customerCode }: Terms) =>
    customerCode === own.key
      ? organisations
      : options(
          api.comm_findOrgByCustomernd_POST,
          { customerKdvCode: `${byKey(all, customerCode)?.kdvCode}` },
          { key: 'ORG_ID', name: 'ORG_NAME' },
        );
  return [
    choice('商家', 'customerCode', all, { always: true }),
    choices('销售组织', 'orgIds', organisationsOf, {
      after: 'customerCode',
      first: true,
      every: true,
    }),
    choices('物料组', 'matklCodes', familiesOf, { after: 'orgIds', every: true }),
  ];
}
