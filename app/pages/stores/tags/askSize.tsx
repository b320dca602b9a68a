import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../../api';
import type { TagSize, TagTemplate, WaitingTag } from '../../../api/records/priceTags';
import {
  askForm,
  Button,
  Image,
  palette,
  AtomicStyles as s,
  Text,
  Toast,
} from '../../../ComponentLibrary';
import { sizesOf } from './size';
import { saveTags } from './tags';

/** What any request says of it. */
export const tagRequest = ({ id, productId, custShopId, template }: WaitingTag) => ({
  id,
  productId,
  custShopId,
  template: { id: template?.id },
});

/** A size, and the picture of the tag in it. */
interface Choice {
  size?: string;
  picture?: string;
}

async function drawn(tag: WaitingTag, size?: string): Promise<Choice> {
  const { url } = await ask(api.productPriceTag_previewnd_POST, {
    ...tagRequest(tag),
    templateFormat: size,
    showPrice: tag.showPrice,
  });
  return { size, picture: url };
}

interface SizesProps {
  template?: TagTemplate;
  chosen: Choice;
  onPick: (size: string) => unknown;
}

/** The sizes side by side, and below them the tag in the one that is chosen. */
function Sizes({ template = {}, chosen, onPick }: SizesProps) {
  const sizes = sizesOf(template);
  const { title, note } = sizes.find(({ code }) => code === chosen.size) ?? {};
  return (
    <View style={s.ptb(8)}>
      <View style={[s.udr, s.uWrap, s.ujb, { rowGap: 8 }]}>
        {sizes.map(({ code, title, ratio, length, width }) => {
          const on = code === chosen.size;
          return (
            <Button
              key={code}
              role="radio"
              aria-checked={on}
              accessibilityLabel={title}
              onPress={() => onPick(code)}
              style={[
                { width: '48.5%' },
                ...[s.pa(10), s.radiusA(8), s.ba(1)],
                ...[
                  s.bdColor(on ? palette.accent : palette.chip),
                  s.bgColor(on ? '#ECF8F8' : palette.panel),
                ],
              ]}
            >
              <Text
                style={[s.fSize(14), s.fWeight('600'), s.color(on ? palette.accent : palette.ink)]}
              >
                {title}
              </Text>
              <Text style={[s.mt(2), s.fSize(12), s.lh(17), s.color(palette.muted)]}>
                {`比例 ${ratio ?? ''}\n长度 ${length ?? ''}cm  宽度 ${width ?? ''}cm`}
              </Text>
            </Button>
          );
        })}
      </View>
      {title && (
        <>
          <Text style={[s.mt(12), s.fSize(13), s.color(palette.ink)]}>
            “{title}规格”对应模板样式
          </Text>
          {!!note && <Text style={[s.mt(2), s.fSize(12), s.color(palette.waiting)]}>*{note}</Text>}
          <Image
            source={{ uri: chosen.picture }}
            resizeMode="contain"
            style={[s.mt(8), s.w100, s.h(160), s.radiusA(6), s.bgColor(palette.panel)]}
          />
        </>
      )}
    </View>
  );
}

/** In which size a product's tag is made; nothing where it stays as it was. */
export async function askSize(tag: WaitingTag): Promise<TagSize | undefined> {
  const { templateFormat, template = {} } = tag;
  const sizedAs = (size?: string) => sizesOf(template).find(({ code }) => code === size)?.sized;
  const asked = await askForm<Choice>('选择规格', {
    initial: templateFormat ? await drawn(tag, templateFormat) : {},
    fields: [
      {
        kind: 'block',
        key: 'size',
        follow: ({ size }) => drawn(tag, size),
        draw: (chosen, set) => (
          <Sizes template={template} chosen={chosen} onPick={size => set({ size })} />
        ),
      },
    ],
    checks: [[({ size }) => !size, '请选择规格']],
    send: ({ size }) => saveTags([{ ...tagRequest(tag), templateFormat: size }]),
  });
  if (asked) Toast.success('选择完成');
  return asked && sizedAs(asked.size);
}
