import { type Fact, StatementHead } from '../../../ComponentLibrary';

interface Props {
  sheet: {
    rsUnitName?: string;
    customerName?: string;
    sheetNo?: string;
    currencyName?: string;
  };
  /** The end of the title, for instance "电子账单". */
  documentName: string;
  facts: Fact[];
}

/** The head of a statement between an organisation and a dealer. */
export const SheetHead = ({ sheet, documentName, facts }: Props) => (
  <StatementHead
    title={`${sheet.rsUnitName ?? ''}和${sheet.customerName ?? ''}${documentName}`}
    number={sheet.sheetNo}
    facts={[...facts, ['币种：', `${sheet.currencyName ?? ''}(单位：元)`]]}
  />
);
