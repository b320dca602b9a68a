import { View } from 'react-native';
import { MainApiClient as api, ask, terminal } from '../../api';
import type { CustomerCounts, UnreadLeads } from '../../api/records/potentialUsers';
import {
  Button,
  IconSvg,
  LoadedCard,
  LoadedFigure,
  NavigationService,
  palette,
  AtomicStyles as s,
  Text,
} from '../../ComponentLibrary';
import { useAnswer } from '../../core/frames/useAnswer';
import { useStoreState } from '../../core/store';

/** Loads the number of new leads. Call it in the page, not in the list, so that the notice doesn't move rows. */
export function useUnreadLeads() {
  const account = useStoreState(state => state.userModel.account?.account);
  return useAnswer(account, () => terminal('queryNotReadMessageNumber', { account }), {
    reloadOnShow: true,
    cacheKey: 'unreadLeads',
  });
}

/** Notice about new potential customers that the maker has found. */
export function Leads({ unread }: { unread?: UnreadLeads }) {
  if (!unread || !(unread.total > 0)) return null;
  const { total, oneId: code, oneName: name, twoName: title } = unread;
  return (
    <Button
      onPress={() =>
        NavigationService.navigate('NotificationList', {
          isRead: false,
          type: 2,
          code,
          name,
          title,
        })
      }
      style={[s.minh(40), s.plr(12), s.udr, s.uac, s.bgColor('#FFF7E8'), { gap: 6 }]}
    >
      <IconSvg type="notification" width={16} height={16} newfill="#D25F00" />
      <Text style={[s.uf1, s.fSize(13), s.lh(18), s.color('#D25F00')]}>
        您有{total}条新的澜岳反哺潜在用户信息
      </Text>
      <IconSvg type="iconjinru1" width={16} height={16} newfill="#D25F00" />
    </Button>
  );
}

const captions: [keyof CustomerCounts, string][] = [
  ['userNum', '用户总数'],
  ['transactionUserNum', '成交数'],
  ['potentialUserNum', '意向用户数'],
  ['conversionNum', '意向转化数'],
];

export const NewCustomerCounts = ({ period }: { period: string }) => (
  <LoadedCard<CustomerCounts>
    dependsOn={period}
    load={async () =>
      (await ask(api.fast_userReport_shopPotentialCustNumnd_GET, { inCreatedDate: period }))?.[0] ??
      {}
    }
    placeholder={{}}
    reloadOnShow
  >
    {numbers => (
      <View style={s.udr}>
        {captions.map(([key, caption]) => (
          <View key={key} style={[s.uf1, s.uac]}>
            <Text style={[s.fSize(18), s.lh(24), s.fWeight('600'), s.color(palette.ink)]}>
              <LoadedFigure>{numbers[key] ?? 0}</LoadedFigure>
            </Text>
            <Text style={[s.fSize(12), s.lh(17), s.color(palette.muted)]}>{caption}</Text>
          </View>
        ))}
      </View>
    )}
  </LoadedCard>
);
