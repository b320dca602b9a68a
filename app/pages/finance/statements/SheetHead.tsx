import { type Fact, StatementHead } from '../../../ComponentLibrary';

interface Props {
  sheet: {
    rsUnitName?: string;
    customerName?: string;
    sheetNo?: string;
    currencyName?: string;
  };
  /** What is between the two: "电子账单". */
  what: string;
  facts: Fact[];
}

/** The head of a statement between an organisation and a dealer. */
export const SheetHead = ({ sheet, what, facts }: Props) => (
  <StatementHead
    title={`${sheet.rsUnitName ?? ''}和${sheet.customerName ?? ''}${what}`}
    number={sheet.sheetNo}
    facts={[...facts, ['币种：', `${sheet.currencyName ?? ''}(单位：元)`]]}
  />
);
