import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import type { StoreKeeper } from '../../api/records/accounts';
import {
  type Action,
  Actions,
  Card,
  DetailScreen,
  EmptyData,
  Facts,
  Lines,
  NavigationService,
  AtomicStyles as s,
  Text,
} from '../../ComponentLibrary';
import { isManaging, keeperKind } from './keeper';

const openStores = (keeper: StoreKeeper) =>
  NavigationService.navigate('NewStore', { data: keeper });

const actions: Action<StoreKeeper>[] = [
  { label: '新增门店', run: openStores },
  { label: '修改门店', run: openStores, main: true },
];

const Systems = ({ names }: { names: string }) => (
  <View style={[s.udr, s.uWrap, { gap: 6 }]}>
    {names.split(',').map(name => (
      <Text
        key={name}
        style={[
          ...[s.plr(8), s.ptb(2), s.radiusA(4), s.uof],
          ...[s.fSize(12), s.color('#00807C'), s.bgColor('#ECF8F8')],
        ]}
      >
        {name}
      </Text>
    ))}
  </View>
);

const KeeperCard = ({ keeper }: { keeper: StoreKeeper }) => (
  <Card title={keeperKind(keeper)}>
    {!!keeper.loginSystem_name && <Systems names={keeper.loginSystem_name} />}
    <Facts
      rows={[
        ['账号名称', keeper.account],
        ['联系人', keeper.userName],
        ['MDM编码', keeper.mdmCode],
        ['联系方式', keeper.mobile],
        ['邮箱地址', keeper.email],
        ['IP地址', keeper.ip],
        ['是否业务员', keeper.businessFlagName],
      ]}
    />
    {!isManaging(keeper) && <Actions of={actions} row={keeper} />}
  </Card>
);

const loadKeepers = async (): Promise<StoreKeeper[]> =>
  (await ask(api.customer_customerAccountnd_GET, { businessFlag: '1' })) ?? [];

/** The dealer's accounts. Stores can be assigned to each of them. */
export default function AccountStores() {
  return (
    <DetailScreen title="管辖门店" load={loadKeepers}>
      {accounts =>
        accounts.length ? (
          <Lines of={accounts}>{keeper => <KeeperCard key={keeper.id} keeper={keeper} />}</Lines>
        ) : (
          <View style={s.h(400)}>
            <EmptyData type="暂无数据" title="暂无数据" style={[s.w100, s.h100]} />
          </View>
        )
      }
    </DetailScreen>
  );
}
