import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../../api';
import type { ServiceProvider, Store } from '../../../api/records/stores';
import {
  Card,
  EmptyData,
  type Fact,
  Facts,
  palette,
  Stars,
  AtomicStyles as s,
  showSheet,
  Text,
} from '../../../ComponentLibrary';
import { whileBusy } from '../../../core/kit/whileBusy';
import { dialler } from '../../../platform/dialler';

/** 100 points are five stars. Rounded down to half stars. */
const starsOf = (score: number) => Math.floor(score / 10) / 2;

function ProviderCard(provider: ServiceProvider) {
  const { storeServiceProviderManagerList: managers = [] } = provider;
  const { storeServiceProviderNpsList: scores = [] } = provider;
  return (
    <Card title={provider.serviceProviderName} style={[s.mlr(0), s.bgColor(palette.panel)]}>
      <Facts
        rows={managers.map(
          ({ serviceProviderManagerName: name, serviceProviderManagerPhone: phone }): Fact => [
            name,
            phone,
            { open: () => dialler.call(phone) },
          ],
        )}
      />
      {scores.map(({ serviceProviderManufacturer: maker, serviceProviderNps: score }) => (
        <View key={maker} style={s.mt(8)}>
          <Text style={[s.fSize(13), s.color(palette.muted)]}>服务厂商：{maker}</Text>
          <View style={[s.mt(4), s.udr, s.uac]}>
            <Text style={[s.mr(8), s.fSize(13), s.color(palette.ink)]}>
              口碑(NPS)：{score === undefined ? '--' : `${Math.round(score)}分`}
            </Text>
            {score !== undefined && <Stars value={starsOf(score)} />}
          </View>
        </View>
      ))}
    </Card>
  );
}

/** Shows the service providers of a specialty store, with their contacts and scores. */
export async function showProviders({ shopId, shopFullName }: Store) {
  const providers: ServiceProvider[] =
    (await whileBusy(ask(api.serviceProvider_findProviderListnd_POST, { storeId: shopId }))) ?? [];
  void showSheet(
    '专属服务商',
    <>
      <Text style={[s.fSize(14), s.color(palette.body)]}>{shopFullName}</Text>
      {providers.map(provider => (
        <ProviderCard key={provider.serviceProviderName} {...provider} />
      ))}
      {!providers.length && (
        <View style={s.h(220)}>
          <EmptyData type="暂无数据" title="暂无专属服务商信息哦~" style={[s.w100, s.h100]} />
        </View>
      )}
    </>,
  );
}
