import { MainApiClient as api, ask } from '../../api';
import type { Id } from '../../api/records/common';
import {
  addressFields,
  changedLine,
  type Field,
  FormScreen,
  type Intention,
  intentionLines,
  intentionOf,
  newIntention,
  newLine,
  type Regions,
  regionsIn,
  useParams,
} from '../../ComponentLibrary';
import { dealerRegions, homeAddress, streetOf } from './address';
import { loadOpportunity } from './opportunity';

interface OpportunityValues {
  regions: Regions;
  street: string;
  lines: Intention[];
}

async function loadValues(query: { userId?: Id; id?: Id }): Promise<OpportunityValues> {
  if (!query.id) return { regions: dealerRegions(), street: '', lines: [newIntention()] };
  const opportunity = await loadOpportunity(query);
  return {
    regions: regionsIn(opportunity),
    street: streetOf(opportunity),
    lines: (opportunity.detailList ?? []).map(intentionOf),
  };
}

const fields: Field<OpportunityValues>[] = [
  ...addressFields<OpportunityValues>('regions', 'street', { ...homeAddress, level: 'town' }),
  intentionLines<OpportunityValues>({ required: (_, number) => `请选择第${number}件商品的品类` }),
];

/** Form for a sales opportunity: the products that a customer may buy, and the customer's address. */
export default function SalesOpportunity() {
  const params = useParams<'SalesOpportunity'>();
  const { id } = params;
  return (
    <FormScreen<OpportunityValues>
      title={id ? '编辑销售机会' : '新增销售机会'}
      load={() => loadValues(params)}
      fields={fields}
      sendLabel="确认提交"
      send={({ regions, street, lines }) => {
        const payload = { userId: params.userId, townCode: regions.town?.key, address: street };
        return id
          ? ask(api.shopPotentialProduct_updatend_POST, {
              ...payload,
              id,
              detailList: lines.map(changedLine),
            })
          : ask(api.shopPotentialProduct_savend_POST, {
              ...payload,
              detailList: lines.map(newLine),
            });
      }}
      done="提交成功"
      lookAt={id ? undefined : '用户详情'}
    />
  );
}
