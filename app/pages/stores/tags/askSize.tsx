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
import { whileBusy } from '../../../core/kit/whileBusy';
import { sizesOf } from './size';
import { saveTags } from './tags';

/** Fields that every request about a tag contains. */
export const tagRequest = ({ id, productId, custShopId, template }: WaitingTag) => ({
  id,
  productId,
  custShopId,
  template: { id: template?.id },
});

/** A size, and a picture of the tag in that size. */
interface Choice {
  size?: string;
  picture?: string;
}

async function loadPreview(tag: WaitingTag, size?: string): Promise<Choice> {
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

/** The sizes to choose from, and a preview of the tag in the chosen size. */
function Sizes({ template = {}, chosen, onPick }: SizesProps) {
  const sizes = sizesOf(template);
  const { title, note } = sizes.find(({ code }) => code === chosen.size) ?? {};
  return (
    <View style={s.ptb(8)}>
      <View style={[s.udr, s.uWrap, s.ujb, { rowGap: 8 }]}>
        {sizes.map(({ code, title, ratio, length, width }) => {
          const isSelected = code === chosen.size;
          return (
            <Button
              key={code}
              role="radio"
              aria-checked={isSelected}
              accessibilityLabel={title}
              onPress={() => onPick(code)}
              style={[
                { width: '48.5%' },
                ...[s.pa(10), s.radiusA(8), s.ba(1)],
                ...[
                  s.bdColor(isSelected ? palette.accent : palette.chip),
                  s.bgColor(isSelected ? '#ECF8F8' : palette.panel),
                ],
              ]}
            >
              <Text
                style={[
                  s.fSize(14),
                  s.fWeight('600'),
                  s.color(isSelected ? palette.accent : palette.ink),
                ]}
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

/** Asks for the size of a tag. Resolves with undefined if it doesn't change. */
export async function askSize(tag: WaitingTag): Promise<TagSize | undefined> {
  const { templateFormat, template = {} } = tag;
  const tagSizeOf = (size?: string) => sizesOf(template).find(({ code }) => code === size)?.tagSize;
  const choice = await askForm<Choice>('选择规格', {
    initial: templateFormat ? await whileBusy(loadPreview(tag, templateFormat)) : {},
    fields: [
      {
        kind: 'block',
        key: 'size',
        lookUp: ({ size }) => loadPreview(tag, size),
        draw: (chosenSize, set) => (
          <Sizes template={template} chosen={chosenSize} onPick={size => set({ size })} />
        ),
      },
    ],
    checks: [[({ size }) => !size, '请选择规格']],
    send: ({ size }) => saveTags([{ ...tagRequest(tag), templateFormat: size }]),
  });
  if (choice) Toast.success('选择完成');
  return choice && tagSizeOf(choice.size);
}
