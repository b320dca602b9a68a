import { ScrollView } from 'react-native';
import {
  BottomBar,
  NavigationService,
  Page,
  Pill,
  palette,
  AtomicStyles as s,
  Text,
  useLeave,
  useParams,
} from '../../ComponentLibrary';
import { agreement } from './payee/agreement';

/** The agreement that a dealer accepts before it enters the payment data of its shop in the mall. */
export default function ShopAgreement() {
  const params = useParams<'ShopAgreement'>();
  const { shopMsid = '', o2oShopId = '', kdvShopId = '', isReadonly = '0' } = params;
  const leave = useLeave();
  const { name, validFrom, summary, articles } = agreement;
  const bodyText = [s.fSize(14), s.lh(24), s.color(palette.body)];
  const boldText = [s.fWeight('600'), s.color(palette.ink)];
  return (
    <Page title="商家入驻协议">
      <ScrollView style={s.bgColor('#fff')} contentContainerStyle={[s.pa(16), { gap: 8 }]}>
        <Text role="heading" style={[boldText, s.fSize(17), s.lh(24)]}>
          {name}
        </Text>
        <Text style={bodyText}>
          生效日期：<Text style={boldText}>{validFrom}</Text>
        </Text>
        <Text style={[bodyText, boldText]}>修订摘要：</Text>
        <Text style={bodyText}>{summary}</Text>
        <Text style={[bodyText, boldText]}>协议正文：</Text>
        {articles.map(([article, ...clauses]) =>
          [article, ...clauses].map((part, index) => (
            <Text key={part} style={[bodyText, !index && boldText]}>
              {part}
            </Text>
          )),
        )}
      </ScrollView>
      <BottomBar>
        <Pill plain label="不同意" onPress={leave} style={s.uf1} />
        <Pill
          label="我已同意协议"
          onPress={() =>
            NavigationService.navigate('SupplementaryInfomation', {
              shopMsid,
              o2oShopId,
              kdvShopId,
              isReadonly,
              callBack: leave,
            })
          }
          style={s.uf1}
        />
      </BottomBar>
    </Page>
  );
}
