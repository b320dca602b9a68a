/*
 * Shows a question with its date and pictures in one card, the answer in a second one, and any
 * `children` below both. The status text is also the key to its colour, and an unknown status
 * leaves the first card without either.
 */
import type { ReactNode } from 'react';
import { Card, dayOf, Pictures, palette, AtomicStyles as s, Text } from '../../../ComponentLibrary';

/**
 * The keys must match the received status texts exactly, or the status disappears from the card.
 */
const colours: Record<string, string> = {
  未回答: palette.alert,
  已回答: palette.accent,
  已关闭: '#AAAAAA',
};

/** Props of a card for the status of a question. Empty for an unknown status. */
export const questionStatus = (status = '') =>
  status in colours ? { right: status, rightColour: colours[status] } : {};

const bodyText = [s.fSize(14), s.lh(22), s.color(palette.body)];

interface Props {
  title: string;
  status?: string;
  date?: string;
  question?: string;
  pictures?: string[];
  /** Title above the answer. */
  heading: string;
  /**
   * An empty string counts as no answer, like a missing one, and shows 暂无回答.
   */
  answer?: string;
  children?: ReactNode;
}

export const QuestionAndAnswer = ({
  title,
  status,
  date,
  question,
  pictures = [],
  ...props
}: Props) => (
  <>
    <Card title={title} {...questionStatus(status)}>
      <Text style={[s.mb(8), s.fSize(12), s.color('#AAAAAA')]}>发布于：{dayOf(date)}</Text>
      <Text style={bodyText}>{question}</Text>
      <Pictures urls={pictures} />
    </Card>
    <Card title={props.heading}>
      <Text style={bodyText}>{props.answer || '暂无回答'}</Text>
    </Card>
    {props.children}
  </>
);
