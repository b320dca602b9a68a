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
import { opportunityBy } from './opportunity';

interface Hoped {
  regions: Regions;
  street: string;
  lines: Intention[];
}

async function begin(which: { userId?: Id; id?: Id }): Promise<Hoped> {
  if (!which.id) return { regions: dealerRegions(), street: '', lines: [newIntention()] };
  const known = await opportunityBy(which);
  return {
    regions: regionsIn(known),
    street: streetOf(known),
    lines: (known.detailList ?? []).map(intentionOf),
  };
}

const fields: Field<Hoped>[] = [
  ...addressFields<Hoped>('regions', 'street', { ...homeAddress, from: 'town' }),
  intentionLines<Hoped>({ required: (_, place) => `请选择第${place}件商品的品类` }),
];

/** What a store hopes to sell to somebody, and where that would go. */
export default function SalesOpportunity() {
  const which = useParams<'SalesOpportunity'>();
  const { id } = which;
  return (
    <FormScreen<Hoped>
      title={id ? '编辑销售机会' : '新增销售机会'}
      load={() => begin(which)}
      fields={fields}
      sendLabel="确认提交"
      send={({ regions, street, lines }) => {
        const sent = { userId: which.userId, townCode: regions.town?.key, address: street };
        return id
          ? ask(api.shopPotentialProduct_updatend_POST, {
              ...sent,
              id,
              detailList: lines.map(changedLine),
            })
          : ask(api.shopPotentialProduct_savend_POST, {
              ...sent,
              detailList: lines.map(newLine),
            });
      }}
      done="提交成功"
      lookAt={id ? undefined : '用户详情'}
    />
  );
}
