import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { MainApiClient as api, ask } from '../../../api';
import type { FrontAnnouncement } from '../../../api/records/announcements';
import {
  dayOf,
  Image,
  Mask,
  Pill,
  palette,
  perform,
  RenderHtml,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';
import { useAnswer } from '../../../core/frames/useAnswer';
import { remotePicture } from '../../../core/remotePicture';
import { useStoreState } from '../../../core/store';

/** Whether the notice announces a new version of the system. */
export const isRelease = ({ plate }: FrontAnnouncement) => String(plate) === '10932999';

export const releaseDay = (date?: string) => dayOf(date, 'YYYY年M月DD日');

async function loadFirstPopup(): Promise<FrontAnnouncement | undefined> {
  const fields = { deleteType: '1', orgId: '', noticeType: '', visibleType: '' };
  const notices = await ask(api.menu_noticend_GET, fields);
  return Number(notices?.[0]?.isPop) === 1 ? notices?.[0] : undefined;
}

const postpone = ({ id }: FrontAnnouncement) =>
  ask(api.billboard_saveViewWaitnd_GET, { id }, { ok: [0] });

/** The back end answers with the notice as a web page, whose content isn't needed. */
const markAsRead = ({ id }: FrontAnnouncement) =>
  ask(api.billboard_loginMessageDetailhtm_GET, { id }, { options: { page: true } });

const ReleaseTime = ({ date }: { date?: string }) => (
  <Text style={[s.mt(8), s.fSize(12), s.lh(18), s.color(palette.body)]}>
    发版时间定于
    <Text style={s.color(palette.waiting)}>{releaseDay(date)}21:00~24:00，</Text>
    请避免在此期间使用系统，很抱歉对您造成不便。
  </Text>
);

interface CardProps {
  notice: FrontAnnouncement;
  onDone: () => void;
}

interface ReactionProps extends CardProps {
  label: string;
  send: (notice: FrontAnnouncement) => Promise<unknown>;
  plain?: boolean;
}

/**
 * Sends one of the two reactions, and closes the notice. If the answer is lost, the next load shows
 * whether the reaction counted.
 */
const Reaction = ({ label, send, notice, onDone, plain }: ReactionProps) => (
  <Pill
    plain={plain}
    label={label}
    onPress={() => perform({ label, send }, notice, onDone)}
    style={s.uf1}
  />
);

const NoticeCard = ({ notice, onDone }: CardProps) => (
  <View
    style={[s.w(308), s.h(isRelease(notice) ? 416 : 370), s.radiusA(12), s.uof, s.bgColor('#fff')]}
  >
    <LinearGradient
      colors={[palette.accent, '#4FD6CB']}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={[s.h(76), s.plr(16), s.ujc]}
    >
      <Text style={[s.fSize(20), s.fWeight('600'), s.color('#fff')]}>公告</Text>
      <Image
        source={remotePicture('notice')}
        style={[s.upa, s.left(0), s.top(0), s.w(308), s.h(76)]}
      />
    </LinearGradient>
    <View style={[s.uf1, s.plr(16), s.pt(10), s.pb(16)]}>
      <Text style={[s.mb(6), s.fSize(11), s.color(palette.muted)]}>{notice.createdate}</Text>
      <ScrollView style={s.uf1}>
        {!!notice.popupWindowContent && <RenderHtml html={notice.popupWindowContent} />}
      </ScrollView>
      {isRelease(notice) && <ReleaseTime date={notice.createdate} />}
      <View style={[s.udr, s.mt(12), { gap: 12 }]}>
        <Reaction plain label="稍后查看" send={postpone} notice={notice} onDone={onDone} />
        <Reaction label="我已阅读" send={markAsRead} notice={notice} onDone={onDone} />
      </View>
    </View>
  </View>
);

/** The time until the next notice appears, in ms. */
const pause = 1000;

/** Popups with notices, which must be read or postponed. */
export function Notices() {
  const token = useStoreState(({ userModel }) => userModel.ssoLoginToken);
  const { value: notice, reload } = useAnswer(token, loadFirstPopup, { reloadOnShow: true });
  const [handledNotice, setHandledNotice] = useState<FrontAnnouncement>();

  useEffect(() => {
    if (!handledNotice) return;
    const timer = setTimeout(reload, pause);
    return () => clearTimeout(timer);
  }, [handledNotice, reload]);

  if (!notice || notice === handledNotice) return null;
  return (
    <Mask visible usepopup animationType="fade" title="公告">
      <NoticeCard notice={notice} onDone={() => setHandledNotice(notice)} />
    </Mask>
  );
}
