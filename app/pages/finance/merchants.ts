import { MainApiClient as api, ask, type Option, options } from '../../api';
import type { TradedGroup } from '../../api/records/balances';
import { choice, choices, joined, type Terms } from '../../ComponentLibrary';
import { byKey, isSameKey, splitByComma } from '../../core/CommonUtils';

const loadTrade = (orgId: string) => ask(api.balance_balanceInitnd_POST, { orgId });

const merchantOption = (key: string, name: string, kdvCode?: unknown): Option => ({
  key,
  name: joined('-', key, name),
  kdvCode,
});

/**
 * The user's own merchant, whether it is a main merchant, and the organisations with which it
 * trades.
 */
export async function loadMerchants() {
  const { enterpriseUser = {}, orgList = [] } = await loadTrade('');
  const { customerCode = '', customerName = '', kdvCode, parentKdvCode } = enterpriseUser;
  return {
    ownMerchant: merchantOption(customerCode, customerName, kdvCode),
    isMain: !parentKdvCode || parentKdvCode === kdvCode,
    organisations: orgList.map(({ id, organizationName: name }): Option => ({ key: id, name })),
  };
}

export type Merchants = Awaited<ReturnType<typeof loadMerchants>>;

/** The material groups that the organisations sell, without duplicates. */
async function loadMaterialGroups({ orgIds }: Terms): Promise<Option[]> {
  const answers = await Promise.all(splitByComma(orgIds).map(loadTrade));
  const groups: TradedGroup[] = answers.flatMap(({ matkls = [] }) => matkls);
  return groups
    .filter(group => byKey(groups, group.id, 'id') === group)
    .map(({ matklCode = '', matklName = '' }) => ({ key: matklCode, name: matklName }));
}

/** The merchants whose accounts the user may see, the user's own first. */
async function loadVisibleMerchants(ownMerchant: Option): Promise<Option[]> {
  const fields = { mdmCode: `${ownMerchant.key}` };
  const merchants = await options(api.customer_getCustInfoByParentMdmCodend_POST, fields, {
    key: 'mdmCode',
    name: 'fullName',
  });
  const otherMerchants = merchants.reverse().filter(({ key }) => !isSameKey(key, ownMerchant.key));
  return [
    ownMerchant,
    ...otherMerchants.map(({ key, name, kdvCode }) => merchantOption(`${key}`, name, kdvCode)),
  ];
}

/** Filters for the accounts of one merchant. At first, one organisation is chosen. */
export function accountCriteria({ ownMerchant, isMain, organisations }: Merchants) {
  const loadOrganisationsOf = async ({ customerCode, kdvCode }: Terms) =>
    customerCode === ownMerchant.key
      ? organisations
      : options(
          api.comm_findOrgByCustomernd_POST,
          { customerKdvCode: `${kdvCode}` },
          { key: 'ORG_ID', name: 'ORG_NAME' },
        );
  return [
    ...(isMain
      ? [
          choice('商家', 'customerCode', () => loadVisibleMerchants(ownMerchant), {
            required: true,
            initial: () => [ownMerchant],
            toTerms: ([chosen = ownMerchant]: Option[] = []) => ({
              customerCode: chosen.key,
              kdvCode: chosen.kdvCode,
            }),
          }),
        ]
      : []),
    choices('销售组织', 'orgIds', loadOrganisationsOf, {
      dependsOn: 'customerCode',
      firstByDefault: true,
      sendsAllKeys: true,
    }),
    choices('物料组', 'matklCodes', loadMaterialGroups, {
      dependsOn: 'orgIds',
      sendsAllKeys: true,
    }),
  ];
}
