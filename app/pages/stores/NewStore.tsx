import { View } from 'react-native';
import { MainApiClient as api, ask, type Option, options } from '../../api';
import type { StoreKeeper } from '../../api/records/accounts';
import {
  Card,
  chooseSeveral,
  Facts,
  type Field,
  FormScreen,
  Pill,
  AtomicStyles as s,
  useParams,
} from '../../ComponentLibrary';
import { byKey } from '../../core/CommonUtils';
import { keeperKind } from './keeper';

interface StoreSelection {
  /** All stores of the dealer. */
  stores: Option[];
  /** May contain stores that aren't in `stores` any more. These stay chosen. */
  chosen: Option[];
}

const optionFields = { key: 'id', name: 'fullName' };

async function load({ id }: StoreKeeper): Promise<StoreSelection> {
  const [stores, chosen] = await Promise.all([
    options(api.custShop_getShopListnd_POST, {}, optionFields),
    options(api.custShop_getShopListByCustIdnd_POST, { custAccountId: id }, optionFields),
  ]);
  return { stores, chosen };
}

async function pick({ stores, chosen }: StoreSelection) {
  const selectedStores = chosen.filter(({ key }) => byKey(stores, key));
  const pickedStores = await chooseSeveral('门店列表', stores, {
    selected: selectedStores,
    search: true,
  });
  return pickedStores && [...chosen.filter(({ key }) => !byKey(stores, key)), ...pickedStores];
}

const namesOf = ({ stores, chosen }: StoreSelection) =>
  stores
    .filter(({ key }) => byKey(chosen, key))
    .map(({ name }) => name)
    .join('、');

const fields: Field<StoreSelection>[] = [
  {
    kind: 'pick',
    key: 'chosen',
    label: '门店列表',
    placeholder: '请选择门店',
    text: namesOf,
    pick,
  },
  {
    kind: 'block',
    key: 'stores',
    draw: (values, set) => (
      <View style={[s.udr, s.uje, s.ptb(8), { gap: 12 }]}>
        <Pill
          plain
          label="删除"
          disabled={!values.chosen.length}
          onPress={() => set({ chosen: [] })}
        />
        <Pill
          plain
          label="添加"
          onPress={async () => {
            const chosenStores = await pick(values);
            if (chosenStores) set({ chosen: chosenStores });
          }}
        />
      </View>
    ),
  },
];

export interface Params {
  data: StoreKeeper;
}

/** Form that assigns stores to one of the dealer's accounts. */
export default function NewStore() {
  const { data: keeper = { id: '' } } = useParams<Params>();
  return (
    <FormScreen<StoreSelection, string>
      title="管辖门店"
      load={() => load(keeper)}
      header={
        <Card>
          <Facts
            rows={[
              ['账号类型', keeperKind(keeper)],
              ['账号名称', keeper.account],
              ['姓名', keeper.userName],
              ['手机', keeper.mobile],
              ['邮箱', keeper.email],
              ['是否业务员', keeper.businessFlagName],
            ]}
          />
        </Card>
      }
      fields={fields}
      sendLabel="保存门店"
      send={({ chosen }) =>
        ask(api.custShop_saveCustShopnd_POST, {
          custAccountId: keeper.id,
          ids: chosen.map(({ key }) => key).join(),
        })
      }
      done={msg => msg}
    />
  );
}
