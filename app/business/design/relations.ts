import type { DesignRecord, DesignSummary } from '../../api/records/designs';
import { byKey } from '../../core/CommonUtils';
import type { DesignBlock, DesignLink, Item } from './types';

/** Relations and links number their targets alike. */
const goods = '1';
const designs = '7';

type Allowed = (type: string | undefined, key: string | undefined) => boolean;

/** What a dealer may see of one design. */
function allowedIn(record: DesignRecord, list: DesignSummary[]): Allowed {
  const relations = byKey(list, record.id, 'id')?.relations ?? [];
  const keys = new Set(relations.map(({ type, data }) => `${type} ${data}`));
  return (type, key) => typeof type === 'string' && keys.has(`${type} ${key}`);
}

const goodsKey = ({ id, orgId, orgCode }: Item) => `${id}_${orgId}_${orgCode}`;

/** A link without a kind leads nowhere, so it gives nothing away. */
const open = (link: DesignLink | undefined, allowed: Allowed) =>
  !link?.pageType || allowed(link.pageType, link.value);

const passes: Record<string, (block: DesignBlock, allowed: Allowed) => boolean> = {
  tabs: ({ content }, allowed) =>
    !!content?.data?.items?.some(({ id }) => allowed(designs, String(id))),
  image: ({ content }, allowed) => open(content?.data?.url, allowed),
  text: ({ content }, allowed) => open(content?.data?.url, allowed),
  title: ({ content }, allowed) => open(content?.data?.url, allowed),
  swiper: ({ content }, allowed) =>
    !!content?.data?.items?.some(
      ({ url }) => !url || (!!url.value && allowed(url.pageType, url.value)),
    ),
  navigationBar: ({ content }, allowed) =>
    !!content?.data?.items?.some(({ url }) => open(url, allowed)),
  thermalZone: ({ content }, allowed) => {
    const zones = content?.data?.coordinates;
    if (!zones?.length) return !!zones;
    return zones.some(zone => zone && (!zone.url || allowed(zone.url.pageType, zone.url.value)));
  },
};

/** The block as the dealer may see it: a goods card keeps the permitted goods; nothing when none is left. */
export function templatesFiltered(
  block: DesignBlock,
  record: DesignRecord | undefined,
  list: DesignSummary[],
): { block: DesignBlock; goods?: Item[] } | undefined {
  if (!record || !list.length) return undefined;
  const allowed = allowedIn(record, list);
  if (block.component === 'goodsCard' || block.component === 'goodsSlider') {
    const items = block.content?.data?.items ?? [];
    const permitted = items.filter(item => allowed(goods, goodsKey(item)));
    return permitted.length ? { block, goods: permitted } : undefined;
  }
  const test = Object.hasOwn(passes, block.component) ? passes[block.component] : undefined;
  return !test || test(block, allowed) ? { block } : undefined;
}
