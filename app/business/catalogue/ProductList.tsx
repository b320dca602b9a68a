/*
 * Turns the user's choices of tab, category, group, sorting and filter into search terms and shows
 * the matching products page by page. `choices` is the single source: the bars and panels replace
 * it as a whole, the terms are derived from it on rendering, and changed terms scroll the list to
 * its beginning and reload it. Each page that arrives also starts loading supplier data, which is
 * merged into the cards when they are drawn. Groups and filter fields depend on the category and
 * are asked for again when it changes.
 */
import { useCallback, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, ask, pages } from '../../api';
import type { Product } from '../../api/records/products';
import { EmptyData } from '../../components/EmptyData';
import { Filter } from '../../components/filter/Filter';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { byKey } from '../../core/CommonUtils';
import type { ListRef } from '../../core/frames/List';
import { List } from '../../core/frames/List';
import { useAnswer } from '../../core/frames/useAnswer';
import { useLatest } from '../../core/frames/useLatest';
import { useOnChange } from '../../core/frames/useOnChange';
import type { PageOf } from '../../core/frames/usePages';
import { useStoreState } from '../../core/store';
import { CommodityItem } from '../goods/CommodityItem';
import { Categories, SortBar } from './bars';
import {
  type CatalogueChoices,
  type CatalogueGroup,
  catalogueTerms,
  initialChoices,
  isFiltered,
  type Named,
  withCategory,
  withFilter,
  withTab,
} from './criteria';
import { loadFields, placeholderFields } from './fields';
import { Groups } from './Groups';
import { contentArea } from './ShopFront';
import { ShopTabs } from './ShopTabs';
import { productKey, useSupplierData } from './useSupplierData';

interface Props {
  keyword?: string;
  /** Name of the category that is chosen at first. */
  category?: string;
}

/**
 * Keyed by the `propertyValue` of a tab. Other tabs get no badge.
 */
const tabBadges: Record<string, string> = { localHotSale: '热', new: '新' };

/** The products that a dealer can buy, with filters and sorting. */
export function ProductList({ keyword, category: initialCategory }: Props) {
  const basePartInfo = useStoreState(state => state.userModel.basePartInfo);
  const list = useRef<ListRef<Product>>(null);
  // The initial category is read only once, on mounting. `Products` puts the category and the
  // login token into its `key`, so a change of either starts again from here.
  const [choices, setChoices] = useState(() => {
    // Takes the first category whose name contains the given text. Without a text or a match the
    // id is empty, which stands for all categories.
    const { id = '' } =
      basePartInfo.find(({ name }) => initialCategory && name.includes(initialCategory)) ?? {};
    return withCategory(initialChoices, id);
  });
  // One state for both panels, so they can't be open at the same time.
  const [openPanel, setOpenPanel] = useState<'groups' | 'filter'>();
  const terms = catalogueTerms(choices, keyword);
  // Compares the terms by content. Renders that leave the choices alone then don't reload the
  // list, even if `terms` is a new object.
  const termsKey = JSON.stringify(terms);
  const latestTerms = useLatest(terms);

  // Scrolling comes first, so the new results are shown from the top and not from the old
  // position.
  useOnChange([termsKey, latestTerms], () => {
    list.current?.scrollToBegin();
    list.current?.reload(latestTerms.current);
  });

  const tabs = useAnswer('tabs', () => ask(api.product_findProductTabnd_GET));
  const { category } = choices;
  // The category is part of the key, so another category asks for its own groups.
  const groups = useAnswer<CatalogueGroup[]>(`groups ${category}`, () =>
    ask(api.comm_queryMatklCodend_GET, { catalogId: category }),
  );
  const { value, failure, reload } = useAnswer(`fields ${category}`, () => loadFields(category));
  // Keeps the same array between renders until the answer changes. Until the fields are there, the
  // placeholders stand in for them, with the failure and a way to reload.
  const fields = useMemo(
    () => value ?? placeholderFields(failure, reload),
    [value, failure, reload],
  );

  const { supplierDataOf, loadSupplierData } = useSupplierData({
    // Supplier data isn't part of the list's own data, so the list has to be told to draw its
    // cards again.
    redraw: () => list.current?.forceUpdate(),
  });
  // The page size that the list passes isn't used. The terms are those handed to `reload`.
  const getData = useCallback(
    async (pageNum: number, _size: number, searchTerms: object) => {
      const page: PageOf<Product> = await pages(api.product_searchnd_POST, {
        _loading: true,
        pageNum,
        ...searchTerms,
      });
      // Not awaited, so the products appear without waiting for their supplier data.
      loadSupplierData(page.list);
      return page;
    },
    [loadSupplierData],
  );

  // Closes an open panel with every new choice, so choosing a group also closes the list of
  // groups.
  function change(newChoices: CatalogueChoices) {
    setOpenPanel(undefined);
    setChoices(newChoices);
  }

  const categories: Named[] = [{ id: '', name: '全部' }, ...basePartInfo];
  // Only the code is kept in the choices; the sort bar needs the name, so it is looked up here.
  const group = byKey(groups.value, choices.group, 'code');
  return (
    <View style={s.uf1}>
      <ShopTabs
        tabs={(tabs.value ?? []).map(({ propertyValue: key, propertyName: name }) => ({
          key,
          name,
          badge: tabBadges[key],
        }))}
        value={choices.tab}
        onChange={tab => change(withTab(choices, tab))}
      />
      <View style={contentArea}>
        <Categories
          categories={categories}
          chosen={category}
          onChange={id => change(withCategory(choices, id))}
        />
        <SortBar
          choices={choices}
          group={group?.name}
          hasFilter={isFiltered(choices)}
          onChange={change}
          onGroups={() => setOpenPanel(openPanel === 'groups' ? undefined : 'groups')}
          onFilter={() => setOpenPanel('filter')}
        />
        <View style={s.uf1}>
          <List<Product>
            ref={list}
            getData={getData}
            // Cards are large. Rendering only a few at a time keeps scrolling smooth.
            initialNumToRender={5}
            maxToRenderPerBatch={2}
            updateCellsBatchingPeriod={16}
            keyOf={productKey}
            renderItem={product => (
              <CommodityItem
                {...product}
                {...supplierDataOf(product)}
                productType={choices.tab}
                onRetry={loadSupplierData}
              />
            )}
            emptyData={size => (
              <EmptyData
                type="空白页搜索"
                title="暂无商品"
                style={[s.w_(size.width), s.h_(size.height), s.bgColor('transparent')]}
              />
            )}
            topFrom={100}
            contentStyle={s.pb(16)}
          />
          {openPanel === 'groups' && (
            <Groups
              answer={groups}
              chosen={choices.group}
              onChange={code => change({ ...choices, group: code })}
              onClose={() => setOpenPanel(undefined)}
            />
          )}
        </View>
      </View>
      <Filter
        visible={openPanel === 'filter'}
        dataArr={fields}
        havePurchaseType
        onClose={() => setOpenPanel(undefined)}
        onOk={answers => {
          setOpenPanel(undefined);
          // The answers are read together with the same `fields` that the filter was given.
          setChoices(withFilter(choices, fields, answers));
        }}
      />
    </View>
  );
}
