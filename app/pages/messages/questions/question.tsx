import type { ReactNode } from 'react';
import { Card, dayOf, Pictures, palette, AtomicStyles as s, Text } from '../../../ComponentLibrary';

const colours: Record<string, string> = {
  未回答: palette.alert,
  已回答: palette.accent,
  已关闭: '#AAAAAA',
};

/** How far a question is; nothing for an unknown status. */
export const questionStatus = (status = '') =>
  status in colours ? { right: status, rightColour: colours[status] } : {};

const said = [s.fSize(14), s.lh(22), s.color(palette.body)];

interface Props {
  title: string;
  status?: string;
  date?: string;
  question?: string;
  pictures?: string[];
  /** Above the answer. */
  heading: string;
  answer?: string;
  children?: ReactNode;
}

/** What was asked, and what the maker says to it. */
export const Answered = ({ title, status, date, question, pictures = [], ...props }: Props) => (
  <>
    <Card title={title} {...questionStatus(status)}>
      <Text style={[s.mb(8), s.fSize(12), s.color('#AAAAAA')]}>发布于：{dayOf(date)}</Text>
      <Text style={said}>{question}</Text>
      <Pictures urls={pictures} />
    </Card>
    <Card title={props.heading}>
      <Text style={said}>{props.answer || '暂无回答'}</Text>
    </Card>
    {props.children}
  </>
);
