import dayjs from 'dayjs';
import { useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import type { EvaluationFigures, SpecialtyStore } from '../../api/records/figures';
import { today } from '../../components/dayOf';
import { toastFailure } from '../../components/refusals';
import { FiguresOf, joinedAnswers, LoadedFigure } from '../../components/screen/FiguresOf';
import { useFold } from '../../components/screen/Fold';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { byKey, isOne } from '../../core/CommonUtils';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { useAnswer } from '../../core/frames/useAnswer';
import { palette } from '../../core/palette';
import { useStoreState } from '../../core/store';
import { ActivitySpe } from '../cards/ActivitySpe';
import { DashCard } from '../cards/DashCard';
import { GrossProfitSpe } from '../cards/GrossProfitSpe';
import { PickupSummarySpe } from '../cards/PickupSummarySpe';
import { RetailSpe } from '../cards/RetailSpe';
import { StockSpe } from '../cards/StockSpe';
import type { StoreProps } from '../cards/store';
import { isStoreStaff } from '../roles';
import { Glance } from './Glance';
import { Period, type PeriodProps } from './Period';
import { StoreProfile } from './StoreProfile';
import { StoreSummary } from './StoreSummary';
import { loadStoreFigures } from './storeFigures';

interface Props extends PeriodProps {
  /** 1: the dealer's own figures, 2: its specialty stores, 0: neither. */
  coreIndicators: number;
  setCoreIndicators: (view: number) => void;
  data?: EvaluationFigures;
}

const views = [
  { view: 1, name: '经营指标' },
  { view: 2, name: '专卖店' },
];

const foldedLength = 2;

const loadStores = async () =>
  (await toastFailure(ask(api.comm_queryExclusiveShopInfoListnd_GET, {}, { ok: [0] }))) ?? [];

interface StoresProps {
  stores: SpecialtyStore[];
  chosen?: SpecialtyStore;
  onChoose: (store: SpecialtyStore) => void;
}

function Stores({ stores, chosen, onChoose }: StoresProps) {
  const { shown, fold } = useFold(stores, foldedLength, {
    more: `展开其余${stores.length - foldedLength}家`,
  });
  if (!stores.length)
    return (
      <Text style={[s.ptb(20), s.utxc, s.fSize(13), s.color(palette.muted)]}>
        <LoadedFigure>暂无专卖店</LoadedFigure>
      </Text>
    );
  return (
    <>
      {shown.map(store => (
        <StoreProfile
          key={store.shopKdvCode}
          store={store}
          chosen={store === chosen}
          onChoose={stores.length > 1 ? () => onChoose(store) : undefined}
        />
      ))}
      {fold}
    </>
  );
}

const StoreCards = (store: StoreProps) => (
  <>
    <RetailSpe {...store} />
    <PickupSummarySpe {...store} />
    <GrossProfitSpe {...store} />
    <ActivitySpe {...store} />
    <StockSpe {...store} />
  </>
);

/** The dealer's main figures, with the choice of the period for all cards below. */
export function Overview({ coreIndicators, setCoreIndicators, data, ...period }: Props) {
  const { account, ssoLoginToken, showExclusiveCore, showOperatorCore } = useStoreState(
    state => state.userModel,
  );
  const month = dayjs().format('YYYY-MM');
  const isStaff = isStoreStaff(account);
  const hasStores = isOne(showExclusiveCore);
  const stores = useAnswer(hasStores && ssoLoginToken, loadStores, { reloadOnShow: true });
  // The key contains the month, so figures of an earlier month disappear.
  const figuresKey = isStaff && `${account?.account} ${month}`;
  const figures = useAnswer(figuresKey, () => loadStoreFigures(month), { reloadOnShow: true });
  const showsIndicators = isOne(coreIndicators) && !isStaff;
  const [pickedCode, setPickedCode] = useState<string>();
  const loadedStores = stores.value ?? [];
  const store = byKey(loadedStores, pickedCode, 'shopKdvCode') ?? loadedStores[0];

  return (
    <>
      <DashCard
        title={isStaff ? '本月经营' : '经营概览'}
        answer={showsIndicators ? undefined : joinedAnswers(figures, stores)}
        right={showsIndicators && <Period {...period} />}
      >
        {!isStaff && hasStores && isOne(showOperatorCore) && (
          <View accessibilityRole="tablist" style={[s.udr, s.mb(10), { gap: 20 }]}>
            {views.map(({ view, name }) => {
              const isChosen = view === coreIndicators;
              return (
                <Button
                  key={view}
                  role="tab"
                  aria-selected={isChosen}
                  onPress={() => setCoreIndicators(view)}
                  style={[
                    s.h(32),
                    s.ujc,
                    s.bb(2),
                    s.bdColor(isChosen ? palette.accent : 'transparent'),
                  ]}
                >
                  <Text style={[s.fSize(14), s.color(isChosen ? palette.accent : palette.body)]}>
                    {name}
                  </Text>
                </Button>
              );
            })}
          </View>
        )}
        {showsIndicators && <Glance data={data} />}
        {isStaff && (
          <FiguresOf answer={figures}>
            <StoreSummary figures={figures.value} />
          </FiguresOf>
        )}
        {hasStores && !showsIndicators && (
          <FiguresOf answer={stores}>
            <Stores
              stores={loadedStores}
              chosen={store}
              onChoose={({ shopKdvCode }) => setPickedCode(shopKdvCode)}
            />
          </FiguresOf>
        )}
      </DashCard>
      {hasStores && !showsIndicators && !isStaff && store && (
        // Another store or day gets new cards, which don't wait for the previous figures.
        <StoreCards key={`${store.shopKdvCode} ${today()}`} kdvShopCode={store.shopKdvCode} />
      )}
    </>
  );
}
