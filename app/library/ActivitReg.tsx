import { ScrollView, View } from 'react-native';
import { MainApiClient as api, ask } from '../api';
import type { ActivityRecord } from '../api/records/activities';
import { openActivityProduct } from '../business/order/activityActions';
import { AtomicStyles as s } from '../core/AtomicStyles';
import { Button } from '../core/controls/Button';
import { IconSvg } from '../core/controls/IconSvg';
import { Image } from '../core/controls/Image';
import { Text } from '../core/controls/Text';
import { useAnswer } from '../core/frames/useAnswer';
import { HostConfig } from '../core/HostConfig';
import { NavigationService } from '../core/NavigationService';
import { palette } from '../core/palette';

/** Only activities with a single product: several products would need a separate page. */
const singleProducts = (activities: ActivityRecord[]) =>
  activities.flatMap(activity => {
    const [product, ...others] = activity.productDtoList ?? [];
    return product && !others.length ? [{ ...product, activity }] : [];
  });

/** Lists the products of current activities. */
export function ActivitReg() {
  const { value: products } = useAnswer('activities', async () => {
    const fields = { _loading: true, pageNo: 1, status: 2 };
    const activities = await ask(api.marketActivity_queryListnd_POST, fields);
    return singleProducts(activities ?? []);
  });
  if (!products?.length) return null;
  return (
    <View style={[s.h(200), s.mlr(12), s.mt(12), s.pa(12), s.radiusA(10), s.bgColor('#fff')]}>
      <View style={[s.udr, s.uac, s.ujb, s.mb(8)]}>
        <Text style={[s.fSize(16), s.fWeight('700'), s.color(palette.ink)]}>活动专区</Text>
        <Button
          onPress={() => NavigationService.navigate('Activity')}
          style={[s.udr, s.uac, s.h(40), s.mtb(-10)]}
        >
          <Text style={[s.fSize(12), s.color('#AAAAAA')]}>查看更多精彩活动</Text>
          <IconSvg type="index_jiantou" width={12} height={12} />
        </Button>
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        {products.map(({ activity, ...product }) => (
          <Button
            key={product.id}
            accessibilityLabel="活动商品"
            onPress={() => openActivityProduct(activity, product)}
            style={s.w_((s.winw - 48) / 2)}
          >
            <Image
              source={{ uri: HostConfig.splicingImageUrl({ productId: product.productInfoId }) }}
              errSource={{ uri: HostConfig.storedPicture(product.defaultImg) }}
              resizeMode="contain"
              style={[s.w100, s.h100]}
            />
          </Button>
        ))}
      </ScrollView>
    </View>
  );
}
