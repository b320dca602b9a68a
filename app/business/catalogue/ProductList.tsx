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
import { useCurrent } from '../../core/frames/useCurrent';
import { useOnChange } from '../../core/frames/useOnChange';
import type { PageOf } from '../../core/frames/usePages';
import { useStoreState } from '../../core/store';
import { CommodityItem } from '../goods/CommodityItem';
import { Categories, SortBar } from './bars';
import {
  type CatalogueChoices,
  type CatalogueGroup,
  catalogueTerms,
  fresh,
  isFiltered,
  type Named,
  withCategory,
  withFilter,
  withTab,
} from './criteria';
import { loadFields, notYet } from './fields';
import { Groups } from './Groups';
import { floor } from './ShopFront';
import { ShopTabs } from './ShopTabs';
import { productKey, useFacts } from './useFacts';

interface Props {
  keyword?: string;
  /** The name of the category that is open at first. */
  category?: string;
}

const words: Record<string, string> = { localHotSale: '热', new: '新' };

/** Taps this soon after a load were meant for the rows before it. */
const rest = 500;

/** The catalogue: what a dealer can buy, narrowed and sorted. */
export function ProductList({ keyword, category: begun }: Props) {
  const basePartInfo = useStoreState(state => state.userModel.basePartInfo);
  const list = useRef<ListRef<Product>>(null);
  const busy = useRef(false);
  const [choices, setChoices] = useState(() => {
    const { id = '' } = basePartInfo.find(({ name }) => begun && name.includes(begun)) ?? {};
    return withCategory(fresh, id);
  });
  const [opened, setOpened] = useState<'groups' | 'filter'>();
  const terms = catalogueTerms(choices, keyword);
  const question = JSON.stringify(terms);
  const now = useCurrent(terms);

  useOnChange([question, now], () => {
    list.current?.scrollToBegin();
    list.current?.reload(now.current);
  });

  const tabs = useAnswer('tabs', () => ask(api.product_findProductTabnd_GET));
  const { category } = choices;
  const groups = useAnswer<CatalogueGroup[]>(`groups ${category}`, () =>
    ask(api.comm_queryMatklCodend_GET, { catalogId: category }),
  );
  const { value, failure, reload } = useAnswer(`fields ${category}`, () => loadFields(category));
  const fields = useMemo(() => value ?? notYet(failure, reload), [value, failure, reload]);

  const { factsOf, askSuppliers } = useFacts({
    redraw: () => list.current?.forceUpdate(),
  });
  const getData = useCallback(
    async (pageNum: number, _size: number, asked: object) => {
      const page: PageOf<Product> = await pages(api.product_searchnd_POST, {
        _loading: true,
        pageNum,
        ...asked,
      });
      askSuppliers(page.list);
      return page;
    },
    [askSuppliers],
  );

  /** Changes what is asked for, unless the rows have only just changed. */
  function change(to: CatalogueChoices) {
    if (busy.current) return;
    setOpened(undefined);
    setChoices(to);
  }

  const categories: Named[] = [{ id: '', name: '全部' }, ...basePartInfo];
  const group = byKey(groups.value, choices.group, 'code');
  return (
    <View style={s.uf1}>
      <ShopTabs
        tabs={(tabs.value ?? []).map(({ propertyValue: key, propertyName: name }) => ({
          key,
          name,
          word: words[key],
        }))}
        value={choices.tab}
        onChange={tab => change(withTab(choices, tab))}
      />
      <View style={floor}>
        <Categories
          categories={categories}
          chosen={category}
          onChange={id => change(withCategory(choices, id))}
        />
        <SortBar
          choices={choices}
          group={group?.name}
          filtered={isFiltered(choices)}
          onChange={change}
          onGroups={() => !busy.current && setOpened(opened === 'groups' ? undefined : 'groups')}
          onFilter={() => !busy.current && setOpened('filter')}
        />
        <View style={s.uf1}>
          <List<Product>
            ref={list}
            getData={getData}
            // Cards are large: few at a time keep the scrolling smooth.
            initialNumToRender={5}
            maxToRenderPerBatch={2}
            updateCellsBatchingPeriod={16}
            loadingCallBack={loading => {
              if (loading) busy.current = true;
              else
                setTimeout(() => {
                  busy.current = false;
                }, rest);
            }}
            keyOf={productKey}
            renderItem={product => (
              <CommodityItem
                {...product}
                {...factsOf(product)}
                productType={choices.tab}
                onAskAgain={askSuppliers}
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
          {opened === 'groups' && (
            <Groups
              answer={groups}
              chosen={choices.group}
              onChange={code => change({ ...choices, group: code })}
              onClose={() => setOpened(undefined)}
            />
          )}
        </View>
      </View>
      <Filter
        visible={opened === 'filter'}
        dataArr={fields}
        havePurchaseType
        onClose={() => setOpened(undefined)}
        onOk={answers => {
          setOpened(undefined);
          setChoices(withFilter(choices, fields, answers));
        }}
      />
    </View>
  );
}
