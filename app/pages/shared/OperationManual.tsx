import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { MainApiClient as api, ask } from '../../api';
import type { ManualArticle } from '../../api/records/announcements';
import {
  Button,
  Card,
  IconSvg,
  ListScreen,
  momentOf,
  NavigationService,
  palette,
  AtomicStyles as s,
  Text,
} from '../../ComponentLibrary';
import { isOne } from '../../core/CommonUtils';

type Menu = [code: string, name: string];

interface MenusProps {
  menus: Menu[];
  value?: string;
  onPick: (code: string) => void;
}

const Menus = ({ menus, value = menus[0]?.[0], onPick }: MenusProps) => (
  <View style={s.bgColor('#fff')}>
    <ScrollView
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={[s.h(44), s.uac, s.plr(12), { gap: 8 }]}
    >
      {menus.map(([code, name]) => {
        const isSelected = code === value;
        return (
          <Button key={code} role="tab" aria-selected={isSelected} onPress={() => onPick(code)}>
            <View
              style={[
                s.h(30),
                s.mtb(5),
                s.plr(17),
                s.radiusA(15),
                s.ujc,
                s.bgColor(isSelected ? '#ECF8F8' : '#F7F7F7'),
              ]}
            >
              <Text
                style={[
                  s.fSize(12),
                  s.fWeight('500'),
                  s.color(isSelected ? palette.accent : palette.ink),
                ]}
              >
                {name}
              </Text>
            </View>
          </Button>
        );
      })}
    </ScrollView>
  </View>
);

const Unread = () => (
  <LinearGradient
    accessibilityLabel="未读"
    colors={['#FC3F85', '#FD3D23']}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 0 }}
    style={[s.w(8), s.h(8), s.mr(6), s.mt(7), s.radiusA(4)]}
  />
);

function ArticleCard({ article }: { article: ManualArticle }) {
  const { id, title, read, createdDate, modifiedDate, readingNumber, manualMenuName } = article;
  const date = momentOf(modifiedDate ?? createdDate);
  const smallText = [s.ml(4), s.fSize(11), s.color('#AAA')];
  return (
    <Card
      onPress={() =>
        NavigationService.navigate('OperationManualDetail', { id, title: manualMenuName })
      }
    >
      <View style={s.udr}>
        {!isOne(read) && <Unread />}
        <Text style={[s.uf1, s.fSize(15), s.lh(21), s.fWeight('500'), s.color(palette.ink)]}>
          {title}
        </Text>
      </View>
      <View style={[s.udr, s.uac, s.mt(8)]}>
        <IconSvg type="time" width={12} height={12} newfill="#AAA" />
        <Text style={[smallText, s.uf1]}>
          {date} {modifiedDate ? '更新' : '发布'}
        </Text>
        <IconSvg type="page_view" width={14} height={14} newfill="#AAA" />
        <Text style={smallText}>{readingNumber}</Text>
      </View>
    </Card>
  );
}

/** The app's manuals by menu. Loaded again after an article was opened, to show it as read. */
export default function OperationManual() {
  const menus = useRef<Menu[]>([]);
  const [menuCode, setMenuCode] = useState<string>();
  const [, redraw] = useState(0);

  async function load({ title, menuCode: chosenMenu }: { title?: string; menuCode?: string }) {
    if (!menus.current.length) {
      menus.current = Object.entries((await ask(api.billboard_getManualMenuListnd_GET)) ?? {});
      redraw(menus.current.length);
    }
    const code = chosenMenu ?? menus.current[0]?.[0] ?? '';
    const list = await ask(api.billboard_getManualListnd_POST, {
      title: title ?? '',
      menuCode: code,
    });
    return { list: list ?? [], totalPage: 1 };
  }

  return (
    <ListScreen<ManualArticle>
      title="操作手册"
      search={{ term: 'title', placeholder: '请输入关键字' }}
      terms={{ menuCode }}
      header={<Menus menus={menus.current} value={menuCode} onPick={setMenuCode} />}
      load={load}
      row={article => <ArticleCard article={article} />}
      empty="暂无数据"
      reloadOn="focus"
    />
  );
}
