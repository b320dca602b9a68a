import { dms, optionFor, options } from '../../../api';
import type { SavedSaleLine } from '../../../api/records/savedSales';
import type { StockRow } from '../../../api/records/stock';
import { ifNotRefused } from '../../../ComponentLibrary';
import { byKey } from '../../../core/CommonUtils';

/** A saved line as the form needs it, without its warehouse. */
export async function loadSavedLine(item: SavedSaleLine, as?: 'dealer') {
  const { productCode, productName, model, colour, bigUom: uom, invStatus, itemId } = item;
  const request = dms('getInvStatus', { productCode, _loading: true }, { as });
  const grades = await ifNotRefused(options(request, { from: 'invStatus' }));
  // If the list of grades is refused, the saved one is kept, without its name.
  const grade = grades ? byKey(grades, invStatus) : optionFor(invStatus);
  const stock: StockRow = {
    productCode,
    productName,
    model,
    colour,
    uom,
    invStatusId: grade?.key,
    invStatusName: grade?.name,
  };
  return { stock, itemId, quantity: Math.round(Number(item.borderedQty)), price: `${item.bprice}` };
}
