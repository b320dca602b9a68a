import { View } from 'react-native';
import {
  Button,
  IconSvg,
  palette,
  AtomicStyles as s,
  shareToWechat,
  Text,
} from '../../../ComponentLibrary';
import { open } from '../../../core/popups/open';
import { Sheet } from '../../../core/popups/Sheet';
import { settings } from '../../../core/settings';
import { wechat } from '../../../platform/wechat';
import { variantPicture } from './PurchaseSheet';
import type { GoodsParams, GoodsRecord } from './records';
import type { Choice } from './useChoice';

interface ShareData {
  title: string;
  thumbnail: string;
  /** Id with which the mini program finds the product. */
  code: unknown;
  orgId: unknown;
  orgCode: unknown;
  isFenXiao: unknown;
  agentKdvCode: unknown;
  promotionId: unknown;
}

/** The data of the selected colour that are shared. */
export const shareDataOf = (
  { product }: GoodsRecord,
  { orgId, agentKdvCode, activityProductId }: GoodsParams,
  { variantId, variant }: Choice,
): ShareData => ({
  title: product.b2bName || product.productName || '',
  thumbnail: variantPicture(variant),
  code: variantId,
  orgId,
  orgCode: product.orgCode,
  isFenXiao: product.isFenXiao,
  agentKdvCode,
  promotionId: activityProductId,
});

const chatScene = 0;
const momentsScene = 1;

/** Shares the product as a card of its mini program. Resolves with true once it is sent. */
export function shareProduct({ title, thumbnail, ...product }: ShareData, scene = chatScene) {
  const query = Object.entries(product).map(
    ([name, value]) => `${name}=${encodeURIComponent(`${value ?? ''}`)}`,
  );
  return shareToWechat(() =>
    wechat.shareProgram({
      id: settings.productProgram,
      path: `pages/goods/item/index?${query.join('&')}`,
      page: settings.productPage,
      title,
      thumbnail,
      version: settings.dev ? 1 : 0,
      scene,
    }),
  );
}

const targets = [
  { name: '微信', icon: 'new_share_to_haoyou', scene: chatScene },
  { name: '朋友圈', icon: 'new_share_to_pengyouquan', scene: momentsScene },
];

export const chooseShare = (shareData: ShareData) =>
  open(answer => (
    <Sheet visible title="分享至" onClose={() => answer()}>
      <View style={[s.udr, s.uja, s.pt(16)]}>
        {targets.map(({ name, icon, scene }) => (
          <Button
            key={name}
            onPress={async () => {
              if (await shareProduct(shareData, scene)) answer();
            }}
            style={[s.w(96), s.uac]}
          >
            <View style={[s.w(52), s.h(52), s.radiusA(26), s.uac, s.ujc, s.bgColor('#F2F9F4')]}>
              <IconSvg type={icon} width={30} height={30} />
            </View>
            <Text style={[s.mt(8), s.fSize(13), s.color(palette.body)]}>{name}</Text>
          </Button>
        ))}
      </View>
    </Sheet>
  ));
