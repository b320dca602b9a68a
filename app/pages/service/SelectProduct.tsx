import { useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, dms, pages } from '../../api';
import type { Id } from '../../api/records/common';
import type { ServiceFamily } from '../../api/records/service';
import {
  Button,
  Card,
  dayOf,
  IconSvg,
  Image,
  KeptTab,
  ListScreen,
  Page,
  palette,
  AtomicStyles as s,
  Tabs,
  Text,
  useLeave,
  useParams,
} from '../../ComponentLibrary';
import type { PageOf } from '../../core/frames/usePages';
import { HostConfig } from '../../core/HostConfig';
import type { ChosenProduct } from './report/report';

const tabs = {
  term: 'tab',
  options: [
    { key: 'bought', name: '已购产品' },
    { key: 'other', name: '其他产品' },
  ],
};

interface FamilyProps {
  family: ServiceFamily;
  onPick: (product: ChosenProduct) => void;
}

function FamilyCard({ family, onPick }: FamilyProps) {
  const [isOpen, setIsOpen] = useState(false);
  const { reportInstallRepairSpartList: types = [], ...head } = family;
  const icon = `${HostConfig.kdvhost}/assets/images/report/${head.spartCode}.png`;
  return (
    <Card style={s.ptb(0)}>
      <Button
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        style={[s.udr, s.uac, s.h(48), { gap: 10 }]}
      >
        <Image source={{ uri: icon }} style={[s.w(24), s.h(24)]} />
        <Text style={[s.uf1, s.fSize(14), s.color(palette.ink)]}>{head.spartName}</Text>
        <IconSvg
          type={isOpen ? 'new_retract_icon' : 'new_expand_icon'}
          width={12}
          height={12}
          newfill={palette.faint}
        />
      </Button>
      {isOpen && (
        <View style={[s.udr, s.uWrap, s.pb(12), { gap: 8 }]}>
          {types.map(({ id: id2, spartName: spartName2, spartCode: spartCode2 }) => (
            <Button
              key={id2}
              onPress={() => onPick({ ...head, id2, spartName2, spartCode2 })}
              style={[s.h(40), s.plr(14), s.ujc, s.radiusA(8), s.bgColor(palette.chip)]}
            >
              <Text style={[s.fSize(13), s.color(palette.ink)]}>{spartName2}</Text>
            </Button>
          ))}
        </View>
      )}
    </Card>
  );
}

export interface Params {
  installRepairType: Id;
  userPhone: string;
  storeKdvCode: Id;
  callBck: (product: ChosenProduct) => void;
}

/** Picker for a product that the customer has bought in the store, or for a type of product. */
export default function SelectProduct() {
  const { installRepairType, userPhone, storeKdvCode, callBck: onPick } = useParams<Params>();
  const [tab, setTab] = useState<unknown>('bought');
  const leave = useLeave();
  const flagName = Number(installRepairType) === 2 ? 'repairFlag' : 'installFlag';
  function pick(product: ChosenProduct) {
    onPick?.(product);
    leave();
  }
  return (
    <Page title="选择产品">
      <Tabs of={tabs} value={tab} onChange={terms => setTab(terms.tab)} />
      <KeptTab shown={tab === 'bought'}>
        <ListScreen<ChosenProduct>
          load={() =>
            pages(
              dms('findRetailRecordByUserPhone', {
                phone: userPhone,
                storeCode: `${storeKdvCode}`,
              }),
              { unpaged: true },
            )
          }
          row={purchase => (
            <Card onPress={() => pick(purchase)}>
              <View style={[s.udr, s.uac, s.minh(24), { gap: 12 }]}>
                <Text numberOfLines={1} style={[s.uf1, s.fSize(14), s.color(palette.ink)]}>
                  {purchase.model}
                </Text>
                <Text style={[s.fSize(13), s.color(palette.muted)]}>
                  {dayOf(purchase.documentDate)}
                </Text>
              </View>
            </Card>
          )}
          empty="暂无数据"
          emptyText="暂无已购产品哦~"
        />
      </KeptTab>
      <KeptTab shown={tab === 'other'}>
        <ListScreen<ServiceFamily>
          load={async () => {
            const { list }: PageOf<ServiceFamily> = await pages(
              api.reportInstallRepair_querySpartnd_POST,
              {},
            );
            return { list: list.filter(family => Number(family[flagName]) === 1), totalPage: 1 };
          }}
          row={family => <FamilyCard family={family} onPick={pick} />}
          empty="暂无数据"
        />
      </KeptTab>
    </Page>
  );
}
