import { View } from 'react-native';
import { MainApiClient as api, pages } from '../../api';
import type { ShipTo } from '../../api/records/accounts';
import {
  Card,
  choice,
  IconSvg,
  joined,
  ListScreen,
  palette,
  AtomicStyles as s,
  Tag,
  Text,
} from '../../ComponentLibrary';
import { session } from '../../core/store';

const organisation = choice('销售组织', 'orgId', async () =>
  session()
    .organizationList.filter(({ organizationName }) => organizationName !== '全部')
    .map(({ id, organizationName }) => ({ key: id, name: organizationName })),
);

const mutedText = [s.fSize(12), s.lh(20), s.color(palette.muted)];

const AddressCard = ({ shipTo }: { shipTo: ShipTo }) => (
  <Card>
    <View style={[s.udr, s.uac]}>
      <Tag filled colour="#B08D57" text={shipTo.matklName} />
      <Text style={[s.uf1, s.ml(8), s.fSize(14), s.fWeight('600'), s.color(palette.ink)]}>
        {shipTo.code}
      </Text>
      <Tag text={shipTo.orgTitle} />
    </View>
    <View style={[s.udr, s.ujb, s.mt(8)]}>
      <Text style={mutedText}>物料组编码 {shipTo.matklCode}</Text>
      <Text style={mutedText}>销售组织编码 {shipTo.orgCode}</Text>
    </View>
    <Text style={mutedText}>{joined('  ', shipTo.province, shipTo.city, shipTo.area)}</Text>
    <View style={[s.udr, s.mt(6), s.pt(8), s.bt(0.5), s.bdColor('#F0F1F2')]}>
      <IconSvg
        type="iconapp_zizhufuwu_wodedizhi"
        width={18}
        height={18}
        newfill={palette.accent}
        style={s.mt(1)}
      />
      <View style={[s.uf1, s.ml(8)]}>
        <Text style={[s.fSize(14), s.lh(20), s.color(palette.ink)]}>
          {shipTo.contactPerson} {shipTo.contactPersonTel}
        </Text>
        <Text style={[s.fSize(13), s.lh(20), s.color(palette.body)]}>{shipTo.address}</Text>
      </View>
    </View>
  </Card>
);

/** The dealer's delivery addresses by organisation and material group. Read-only. */
export default function MyAddress() {
  return (
    <ListScreen<ShipTo>
      title="我的地址"
      terms={{ orgId: '' }}
      bar={[organisation]}
      load={({ orgId }, page) =>
        pages(api.address_sendToAddressListnd_POST, { orgId: String(orgId), page })
      }
      row={shipTo => <AddressCard shipTo={shipTo} />}
      empty="空白页地址"
    />
  );
}
