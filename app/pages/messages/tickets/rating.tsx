/*
 * Lets the user rate with stars and a text, sends the rating for a ticket, and shows a submitted
 * one. The fields keep no state: they pass a new `Rating` to `onChange`, and the parent must hand
 * it back as `value`. A submitted rating is read from the ticket instead.
 */
import { View } from 'react-native';
import { MainApiClient as api, ask } from '../../../api';
import type { ProblemTicket } from '../../../api/records/questions';
import {
  CountedInput,
  palette,
  ShownError,
  Stars,
  AtomicStyles as s,
  Text,
} from '../../../ComponentLibrary';

export interface Rating {
  /** From 1 to 5, or 0 if nothing is chosen. */
  stars: number;
  text: string;
}

export const emptyRating: Rating = { stars: 0, text: '' };

interface Props {
  value: Rating;
  onChange: (value: Rating) => void;
  /** Shown below the stars. */
  labels?: string[];
  placeholder?: string;
  max?: number;
}

/**
 * Each change copies `value` and replaces one part, so choosing stars keeps the text, and typing
 * keeps the stars.
 */
export const RatingFields = ({ value, onChange, labels, placeholder, max }: Props) => (
  <View>
    <Stars value={value.stars} labels={labels} onChange={stars => onChange({ ...value, stars })} />
    <CountedInput
      value={value.text}
      max={max}
      placeholder={placeholder}
      onChange={text => onChange({ ...value, text })}
      style={s.mt(10)}
    />
  </View>
);

export const TicketRating = (props: Pick<Props, 'value' | 'onChange'>) => (
  <RatingFields {...props} max={100} placeholder="请填写您的留言~" />
);

export function sendRating({ id }: ProblemTicket, { stars, text }: Rating) {
  // 0 stars stops here before any request, while an empty text is accepted. The function isn't
  // async, so this throws at once and doesn't return a rejected promise.
  if (!stars) throw new ShownError('请选择星级');
  const rating = { evaluateStar: stars, evaluateContent: text };
  return ask(api.custProblem_custEvaluatend_POST, { id, ...rating });
}

/**
 * `evaluateStar` may be text: `'4'` shows 4 stars, and a missing value shows 0.
 */
export const SubmittedRating = ({ ticket }: { ticket: ProblemTicket }) => (
  <View style={[s.uac, s.ptb(8)]}>
    <Stars value={Number(ticket.evaluateStar) || 0} />
    <Text style={[s.mt(8), s.fSize(14), s.color('#FF8F3C')]}>“{ticket.evaluateStarStr}”</Text>
    {!!ticket.evaluateContent && (
      <Text
        style={[
          ...[s.mt(10), s.pa(10), s.w100, s.radiusA(6), s.bgColor(palette.panel)],
          ...[s.fSize(14), s.lh(21), s.color(palette.body)],
        ]}
      >
        {ticket.evaluateContent}
      </Text>
    )}
  </View>
);
