import { amountsOf, fundFigures } from './fund';

test('fundFigures: calculates the balance without rounding errors', () => {
  const sheet = { rowId: 1, sheetNo: 'FU', arBalance: 100, sniAmt: '20.5', rnrAmt: 0.25 };
  expect(fundFigures(sheet)).toMatchObject({ arBalance: '100.00', amount: '120.25' });
  const balancedSheet = { ...sheet, arBalance: 0.3, sniAmt: -0.1, rnrAmt: 0.2 };
  expect(fundFigures(balancedSheet).amount).toBe('0.00');
  expect(fundFigures({ ...sheet, invoiceDiffDebit: 3, invoiceDiffCredit: 5.5 }).invoice).toBe(
    '-2.50',
  );
});

test.each([
  [{ businessType: '10', debit: 1234.5, credit: 7 }, [1234.5]],
  [{ businessType: 20, debit: 7, credit: '3.00' }, ['3.00']],
  [{ businessType: '30', debit: 0, credit: '0.00' }, [0]],
  [{ businessType: '30', debit: 2, credit: 3 }, [2, 3]],
  [{ businessType: '40', debit: 2 }, []],
])('amountsOf: for %j returns %j', (line, amounts) => expect(amountsOf(line)).toEqual(amounts));
