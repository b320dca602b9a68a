import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import type { RecentMenuVisit } from '../../api/records/homePage';
import { FiguresOf, joinedAnswers, RetryFigures } from '../../components/screen/FiguresOf';
import { tabularDigits } from '../../components/screen/figures';
import { Carousel } from '../../components/swiper/Carousel';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Button } from '../../core/controls/Button';
import { Text } from '../../core/controls/Text';
import { useAnswer } from '../../core/frames/useAnswer';
import { NavigationService } from '../../core/NavigationService';
import { palette } from '../../core/palette';
import { useStoreState } from '../../core/store';
import { MenuIcon } from '../menus/MenuIcon';
import { openServerMenuItem } from '../menus/menu';
import { Thumb } from '../menus/Thumb';
import { messageCounts, type Pending, pendingOf, stockCounts } from './pending';

const maxVisits = 8;

async function loadVisits(): Promise<RecentMenuVisit[]> {
  const list = await ask(api.custMenuVisit_pagend_GET, { clientPlatform: 'app' });
  return list.slice(0, maxVisits);
}

const nameStyle = [s.mt(4), s.fSize(12), s.lh(17), s.color(palette.body), s.utxc];

interface SheetProps {
  tag: string;
  height: number;
  /** Number of entries in a row. */
  columns: number;
  children: ReactNode[];
}

const Sheet = ({ tag, height, columns, children }: SheetProps) => (
  <View
    style={[
      ...[s.minh(height), { flexGrow: 1 }, s.mlr(10), s.pt(22), s.pb(20), s.plr(4)],
      ...[s.radiusA(10), s.bgColor('#fff')],
    ]}
  >
    <Text
      style={[
        s.upa,
        s.top(0),
        s.right(0),
        s.plr(8),
        s.radiusTR(10),
        s.radiusBL(10),
        s.uof,
        s.fSize(11),
        s.lh(18),
        s.color('#FD6A6E'),
        s.bgColor('#FFEFEF'),
      ]}
    >
      {tag}
    </Text>
    <RetryFigures style={[s.upa, s.top(0), s.right(52), s.h(26)]} />
    <View style={[s.udr, s.uWrap, { rowGap: s.h(16).height as number }]}>
      {children.map((child, index) => (
        <View key={index} style={s.wRatio(100 / columns)}>
          {child}
        </View>
      ))}
    </View>
  </View>
);

const PendingEntry = ({ name: label, count, route, params }: Pending) => (
  <Button onPress={() => NavigationService.navigate(route, params)} style={s.uac}>
    <Text style={[s.fSize(18), s.lh(26), s.fWeight('700'), s.color('#f57668'), tabularDigits]}>
      {count ?? '--'}
    </Text>
    <Text numberOfLines={2} style={nameStyle}>
      {label}
    </Text>
  </Button>
);

const Visit = (visit: RecentMenuVisit) => {
  const { customerAccountSourceUrl: url, customerAccountSourceName: sourceName } = visit;
  return (
    <Button onPress={() => openServerMenuItem({ url, sourceName })} style={s.uac}>
      <View style={s.h(28)}>
        <MenuIcon {...visit} size={28} />
      </View>
      <Text numberOfLines={2} style={nameStyle}>
        {sourceName}
      </Text>
    </Button>
  );
};

/** The dealer's pending tasks and recently used pages. */
export function RecentlyUsed() {
  const { ssoLoginToken, account } = useStoreState(state => state.userModel);
  const accountName = ssoLoginToken && account?.account;
  const modules = useAnswer(accountName, stockCounts, { reloadOnShow: true });
  const messages = useAnswer(accountName, messageCounts, { reloadOnShow: true });
  // The entries depend only on the menu, so nothing moves when their counts arrive.
  const counts = { modules: modules.value, messages: messages.value };
  const pending = accountName ? pendingOf(counts, account?.type) : [];
  const { value: visits = [] } = useAnswer(accountName, loadVisits, {
    reloadOnShow: true,
    cacheKey: 'menuVisits',
  });
  const [page, setPage] = useState(0);

  const height = visits.length < 5 && pending.length < 6 ? 104 : 166;
  const pages = [
    pending.length > 0 && (
      <FiguresOf key="pending" answer={joinedAnswers(modules, messages)}>
        <Sheet tag="待处理" height={height} columns={5}>
          {pending.map(entry => (
            <PendingEntry key={entry.name} {...entry} />
          ))}
        </Sheet>
      </FiguresOf>
    ),
    visits.length > 0 && (
      <Sheet key="visits" tag="最近使用" height={height} columns={4}>
        {visits.map((visit, index) => (
          <Visit key={index} {...visit} />
        ))}
      </Sheet>
    ),
  ].filter(Boolean);
  if (!pages.length) return null;
  return (
    <View style={s.mt(12)}>
      <Carousel afterChange={setPage}>{pages}</Carousel>
      {pages.length > 1 && <Thumb position={page} style={[s.upa, s.bottom(8), s.uSelfCenter]} />}
    </View>
  );
}
