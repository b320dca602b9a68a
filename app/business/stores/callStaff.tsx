import { View } from 'react-native';
import { ask, StoreInspectionClient as terminalApi } from '../../api';
import type { StoreContact } from '../../api/records/stores';
import { Card } from '../../components/screen/Card';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { IconSvg } from '../../core/controls/IconSvg';
import { Text } from '../../core/controls/Text';
import { whileBusy } from '../../core/kit/whileBusy';
import { palette } from '../../core/palette';
import { showSheet } from '../../core/popups/Sheet';
import { ShownError } from '../../core/ShownError';
import { dialler } from '../../platform/dialler';

const maskPhone = (tel: string) => `${tel.slice(0, 3)}****${tel.slice(7)}`;

const textStyle = [s.fSize(13), s.color(palette.body)];

const Person = ({ positionName, name, tel }: StoreContact) => (
  <Card style={[s.mlr(0), s.udr, s.uac, s.bgColor(palette.panel)]}>
    <View style={s.uf1}>
      <Text style={[s.fSize(14), s.fWeight('600'), s.color(palette.ink)]}>{positionName}</Text>
      <View style={[s.mt(4), s.udr]}>
        <Text style={textStyle}>{name || '暂无'}</Text>
        <Text style={[textStyle, s.ml(10)]}>{tel ? maskPhone(`${tel}`) : '暂无'}</Text>
      </View>
    </View>
    {!!tel && (
      <Button
        accessibilityLabel={`拨打${name ?? ''}的电话`}
        onPress={() => dialler.call(`${tel}`)}
        style={[s.w(44), s.h(44), s.uac, s.ujc]}
      >
        <IconSvg
          type="iconmendianliebiao_dianhua"
          width={24}
          height={24}
          newfill={palette.accent}
        />
      </Button>
    )}
  </Card>
);

/**
 * Shows the staff of a store, with buttons to call them. `storeCode` is its code in the terminal
 * system.
 */
export async function callStaff(storeCode: string) {
  const people = await whileBusy(
    ask(terminalApi.app_nearStores_getStoryPersonsdo_GET, { storeCode }),
  );
  if (!people?.length) throw new ShownError('暂无电话信息');
  void showSheet(
    '联系方式',
    people.map((person, index) => <Person key={index} {...person} />),
  );
}
