import { openExternalPage } from '../../components/openExternalPage';
import { isWebAddress } from '../../components/screen/origins';
import { Toast } from '../../core/kit';
import { NavigationService, type Target } from '../../core/NavigationService';
import { links } from '../../platform/links';
import type { DesignLink, Item } from './types';

const webAddress = /https?:\/\/[\w.]/;

/** A product's page needs all three ids. */
function productTarget({
  productId,
  orgId,
  orgCode,
  ...otherParams
}: Record<string, unknown>): Target | undefined {
  if (!productId || !orgId || !orgCode) return undefined;
  return { route: 'GoodsDetail', params: { ...otherParams, productId, orgId, orgCode } };
}

export const itemTarget = ({ id, orgId, orgCode }: Item) =>
  productTarget({ productId: id, orgId, orgCode });

function productFromQuery(query: string) {
  const pairs = query.split('&').map(pair => pair.split('='));
  return productTarget(
    Object.fromEntries(pairs.map(([key, value]) => [key === 'code' ? 'productId' : key, value])),
  );
}

const pages: Record<string, (value?: string) => Target> = {
  2: id => ({ route: 'Announcementdetails', params: { id } }),
  3: activityName => ({ route: 'Activity', params: { activityName } }),
  4: projectApplyCode => ({
    route: 'procurement',
    params: { type: 'gongcheng', projectApplyCode },
  }),
  5: reportCode => ({ route: 'procurement', params: { type: 'tehui', reportCode } }),
  6: packageCode => ({ route: 'procurement', params: { type: 'taogou', packageCode } }),
  7: id => ({ route: 'rt', params: { id } }),
  9: () => ({ route: 'AnnualReport' }),
};

/** The target of a link: a web address, a page, or a message why it can't be opened. */
export function linkTarget(
  link?: DesignLink,
): Target | { browse: string } | { refused: string } | undefined {
  const { pageType, value } = link ?? {};
  const query = link?.query ?? '';
  if (webAddress.test(query)) return isWebAddress(query) ? { browse: query } : undefined;
  if (typeof pageType !== 'string') return undefined;
  if (pageType === '1') return productFromQuery(query);
  if (pageType === '8') return { refused: 'app暂无直播功能' };
  return Object.hasOwn(pages, pageType) ? pages[pageType]?.(value) : undefined;
}

/** Opens a link of a design. */
export function toNavigation(link?: DesignLink) {
  const target = linkTarget(link);
  if (!target) return undefined;
  if ('browse' in target) {
    const { browse } = target;
    return openExternalPage(browse, () => links.open(browse));
  }
  if ('refused' in target) return void Toast.fail(target.refused);
  return NavigationService.navigate(target.route, target.params);
}
