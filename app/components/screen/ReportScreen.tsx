import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { useOnChange } from '../../core/frames/useOnChange';
import { palette } from '../../core/palette';
import type { Terms } from './list/criteria';
import { ListHead } from './list/ListHead';
import { type Narrowing, useTerms } from './list/useTerms';
import { Page, type PageProps } from './Page';
import { PageScroll } from './PageScroll';
import { useToday } from './useToday';

interface Props extends Narrowing, Partial<Pick<PageProps, 'title' | 'right' | 'onBack'>> {
  /** Without it, part of another page. */
  title?: string;
  /** Under the title, or below the cards: up to when they are counted. */
  note?: () => string;
  footer?: () => string;
  /** Cards that ask for their figures by themselves: `LoadedCard`. */
  children: (terms: Terms) => ReactNode;
}

const Small = ({ children }: { children: string }) => (
  <Text style={[s.ptb(8), s.fSize(12), s.lh(16), s.color(palette.muted), s.utxc]}>{children}</Text>
);

/** A page of figures that the user narrows right above them. */
export function ReportScreen(props: Props) {
  const { title, right, onBack, note, footer, children } = props;
  const list = useTerms(props);
  const today = useToday();
  useOnChange([], () => list.prepare());
  useOnChange([today], () => list.updateDates());
  const figures = (
    <>
      {note && (
        <View style={s.bgColor('#fff')}>
          <Small>{note()}</Small>
        </View>
      )}
      <ListHead of={props} list={list} />
      <PageScroll style={s.uf1} contentContainerStyle={s.pb(16)}>
        {children(list.terms)}
        {footer && <Small>{footer()}</Small>}
      </PageScroll>
    </>
  );
  return title === undefined ? (
    figures
  ) : (
    <Page title={title} right={right} onBack={onBack}>
      {figures}
    </Page>
  );
}
