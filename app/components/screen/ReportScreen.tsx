import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { Text } from '../../core/controls/Text';
import { useOnChange } from '../../core/frames/useOnChange';
import { palette } from '../../core/palette';
import type { Terms } from './list/criteria';
import { ListHead } from './list/ListHead';
import { type FilterOptions, useTerms } from './list/useTerms';
import { Page, type PageProps } from './Page';
import { PageScroll } from './PageScroll';
import { useToday } from './useToday';

interface Props extends FilterOptions, Partial<Pick<PageProps, 'title' | 'right' | 'onBack'>> {
  /** Omit it if the report is a part of another page. */
  title?: string;
  /** Small print below the title, and below the cards, for instance the date of the figures. */
  note?: () => string;
  footer?: () => string;
  /** Cards that load their own figures, like `LoadedCard`. */
  children: (terms: Terms) => ReactNode;
}

const Small = ({ children }: { children: string }) => (
  <Text style={[s.ptb(8), s.fSize(12), s.lh(16), s.color(palette.muted), s.utxc]}>{children}</Text>
);

/** A page with figures, and filters above them. */
export function ReportScreen(props: Props) {
  const { title, right, onBack, note, footer, children } = props;
  const list = useTerms(props);
  const today = useToday();
  useOnChange([], () => list.prepare());
  useOnChange([today], () => list.updateDates());
  const content = (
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
    content
  ) : (
    <Page title={title} right={right} onBack={onBack}>
      {content}
    </Page>
  );
}
