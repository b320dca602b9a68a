/*
 * Shows a ticket as a card with its code, status, details and actions. A press on the upper part
 * opens the conversation. If `possibleActions` allows a reply, a further button opens it too, but
 * with `flag` set. The rules for tickets come from `./ticket`, while the parent supplies the list
 * of actions.
 */
import { View } from 'react-native';
import type { ProblemTicket } from '../../../api/records/questions';
import {
  type Action,
  Actions,
  Button,
  Card,
  IconSvg,
  palette,
  Surface,
  AtomicStyles as s,
  Tag,
  Text,
} from '../../../ComponentLibrary';
import { openTicket, possibleActions, ticketColour } from './ticket';

/**
 * `!!` turns an empty text into false, which renders nothing. A plain `text &&` would return the
 * empty string, which React Native can reject outside a `Text`.
 */
const Line = ({ label, text }: { label: string; text?: string }) =>
  !!text && (
    <Text numberOfLines={2} style={[s.mt(4), s.fSize(14), s.lh(21), s.color(palette.body)]}>
      <Text style={s.color(palette.muted)}>{label}</Text>
      {text}
    </Text>
  );

/** Button that opens the conversation with an empty reply. */
const Replies = ({ count, onPress }: { count: number; onPress: () => void }) => (
  <Button
    onPress={onPress}
    style={[s.minh(40), s.mt(8), s.plr(10), s.radiusA(8), s.udr, s.uac, s.bgColor(palette.panel)]}
  >
    <Text style={[s.uf1, s.fSize(13), s.color(palette.body)]}>
      {count ? (
        <>
          您有<Text style={s.color(palette.accent)}>{count}条</Text>新回复
        </>
      ) : (
        '您暂无回复'
      )}
    </Text>
    <Text style={[s.fSize(13), s.color(palette.accent)]}>查看并回复</Text>
    <IconSvg type="new_right_arrow_icon" width={12} height={12} newfill={palette.accent} />
  </Button>
);

/**
 * `replyText` is read as a count: `'3'` shows 3条, while a missing or non-numeric value becomes 0
 * and shows 您暂无回复. The button for replies is outside the `Surface`, so the two press areas don't
 * overlap.
 */
export const TicketCard = ({
  ticket,
  actions,
}: {
  ticket: ProblemTicket;
  actions: Action<ProblemTicket>[];
}) => (
  <Card>
    <Surface onPress={() => openTicket(ticket)}>
      <View style={[s.udr, s.uac, s.ujb]}>
        <Text style={[s.uf1, s.fSize(15), s.fWeight('600'), s.color(palette.ink)]}>
          {ticket.code}
        </Text>
        <Tag filled text={ticket.qvzStatusName} colour={ticketColour(ticket)} />
      </View>
      <Text style={[s.mt(4), s.fSize(12), s.color('#AAAAAA')]}>{ticket.createdDateStr} 创建</Text>
      <Line label="问题类型：" text={ticket.custProblemCategorName} />
      <Line label="问题详情：" text={ticket.content} />
      <Line label="当前处理人：" text={ticket.currentDealName} />
    </Surface>
    {possibleActions(ticket).reply && (
      <Replies
        count={Number(ticket.replyText) || 0}
        onPress={() => openTicket(ticket, { flag: true })}
      />
    )}
    <Actions of={actions} row={ticket} />
  </Card>
);
