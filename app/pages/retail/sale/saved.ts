import { dms, optionFor, options } from '../../../api';
import type { Id } from '../../../api/records/common';
import { ifAny, type StockRow } from '../../../ComponentLibrary';
import { byKey } from '../../../core/CommonUtils';
import type { Code } from './codes';

/** Where the goods of a line lie, as far as the gateway still tells. */
type Place = Pick<StockRow, 'orgCode' | 'wmrWarehouse' | 'invStatusType' | 'ownerNumber'>;

/** A line of an order that was saved before, by the gateway's names. */
export interface SavedItem extends Place {
  productCode: Id;
  productName: string;
  model: string;
  colour?: string;
  bigUom?: string;
  borderedQty: Id;
  bprice: Id;
  invStatus: string;
  itemId: Id;
  /** "1": it was a sample. */
  isSampleToSales?: Id;
  /** With which codes it was to be paid; one for an old machine has fields of its own. */
  couponList?: Code[];
  couponId?: Id;
  couponName?: string;
  couponAmount?: string;
  recycleOrderNum?: string;
  baseSpartId?: Id;
}

/** The line in a form. From where it is taken is picked anew. */
export async function savedLine(item: SavedItem, as?: 'dealer') {
  const { productCode, productName, model, colour, bigUom: uom, invStatus, itemId } = item;
  const asked = dms('getInvStatus', { productCode, _loading: true }, { as });
  const grades = await ifAny(options(asked, { from: 'invStatus' }));
  // Where nobody tells the grades' names, it is still the one that was saved.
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
