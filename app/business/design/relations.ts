import type { DesignRecord, DesignSummary } from '../../api/records/designs';
import { byKey } from '../../core/CommonUtils';
import type { DesignBlock, DesignLink, Item } from './types';

/** Types of targets. Relations and links use the same numbers. */
const goodsType = '1';
const designType = '7';

type IsAllowed = (type: string | undefined, key: string | undefined) => boolean;

/** Finds out which targets the dealer may see in a design. */
function allowedTargets(record: DesignRecord, list: DesignSummary[]): IsAllowed {
  const relations = byKey(list, record.id, 'id')?.relations ?? [];
  const keys = new Set(relations.map(({ type, data }) => `${type} ${data}`));
  return (type, key) => typeof type === 'string' && keys.has(`${type} ${key}`);
}

const goodsKey = ({ id, orgId, orgCode }: Item) => `${id}_${orgId}_${orgCode}`;

/** Links without a type lead nowhere, so they are always allowed. */
const isLinkAllowed = (link: DesignLink | undefined, isAllowed: IsAllowed) =>
  !link?.pageType || isAllowed(link.pageType, link.value);

const blockRules: Record<string, (block: DesignBlock, isAllowed: IsAllowed) => boolean> = {
  tabs: ({ content }, isAllowed) =>
    !!content?.data?.items?.some(({ id }) => isAllowed(designType, String(id))),
  image: ({ content }, isAllowed) => isLinkAllowed(content?.data?.url, isAllowed),
  text: ({ content }, isAllowed) => isLinkAllowed(content?.data?.url, isAllowed),
  title: ({ content }, isAllowed) => isLinkAllowed(content?.data?.url, isAllowed),
  swiper: ({ content }, isAllowed) =>
    !!content?.data?.items?.some(
      ({ url }) => !url || (!!url.value && isAllowed(url.pageType, url.value)),
    ),
  navigationBar: ({ content }, isAllowed) =>
    !!content?.data?.items?.some(({ url }) => isLinkAllowed(url, isAllowed)),
  thermalZone: ({ content }, isAllowed) => {
    const zones = content?.data?.coordinates;
    if (!zones?.length) return !!zones;
    return zones.some(zone => zone && (!zone.url || isAllowed(zone.url.pageType, zone.url.value)));
  },
};

/**
 * The block as the dealer may see it, with only the permitted products. Nothing if the dealer may
 * not see the block, or none of its products.
 */
export function templatesFiltered(
  block: DesignBlock,
  record: DesignRecord | undefined,
  list: DesignSummary[],
): { block: DesignBlock; goods?: Item[] } | undefined {
  if (!record || !list.length) return undefined;
  const isAllowed = allowedTargets(record, list);
  if (block.component === 'goodsCard' || block.component === 'goodsSlider') {
    const items = block.content?.data?.items ?? [];
    const allowedItems = items.filter(item => isAllowed(goodsType, goodsKey(item)));
    return allowedItems.length ? { block, goods: allowedItems } : undefined;
  }
  const rule = Object.hasOwn(blockRules, block.component) ? blockRules[block.component] : undefined;
  return !rule || rule(block, isAllowed) ? { block } : undefined;
}
