import type { ReturnableLine } from '../../api/records/returns';
import type { StockPortion } from '../../ComponentLibrary';
import type { MovedLine } from './returnEntry';

type RecordWriter<Record> = (line: ReturnableLine, portion: StockPortion) => Record;

/** One record for each portion that isn't empty; with `includeEmpty`, for all portions. */
export const movedRecords = <Record>(
  lines: Pick<MovedLine, 'item' | 'portions'>[],
  write: RecordWriter<Record>,
  { empty: includeEmpty }: { empty?: boolean } = {},
) =>
  lines.flatMap(({ item, portions }) =>
    portions
      .filter(({ quantity, damaged }) => includeEmpty || quantity || damaged)
      .map(portion => write(item, portion)),
  );

const priceOf = ({ bprice }: ReturnableLine) => Number(bprice) || 0;

const productFields = ({ model, productCode }: ReturnableLine) => ({ model, productCode });

/** The record of a portion that each operation expects. */
export const records = {
  /** A dealer receives returned goods of a sale. */
  received: (line, { quantity, damaged = 0, warehouse }) => ({
    ...productFields(line),
    materialCode: line.materialCode,
    borderedQty: quantity,
    bprice: line.bprice,
    amount: (quantity + damaged) * priceOf(line),
    invStatusId: line.invStatusId,
    invStatusType: line.invStatusType,
    warehouseId: warehouse?.key,
    imperfectQty: damaged,
    ordinaryQty: quantity,
  }),
  /** An agent receives the goods that a distributor has returned. */
  receivedByAgent: (line, { quantity, damaged = 0, warehouse }) => ({
    ...productFields(line),
    materialCode: line.materialCode,
    invStatusId: line.invStatusId,
    ordinaryQty: quantity,
    imperfectQty: damaged,
    warehouseId: warehouse?.key ?? '',
    bprice: line.bprice,
  }),
  /** A return is created for a sale. The goods aren't moved yet. */
  requestedReturn: (line, { quantity }) => ({
    ...productFields(line),
    borderedQty: quantity,
    bprice: line.bprice,
    amount: quantity * priceOf(line),
  }),
  /** Goods of a purchase are returned, from a warehouse or from a row of the stock. */
  returnedPurchase: (line, { quantity, warehouse, stock }) => ({
    model: stock?.model ?? line.model,
    productCode: line.productCode,
    borderedQty: quantity,
    bprice: line.bprice,
    amount: quantity * priceOf(line),
    invStatusId: stock ? (stock.invStatusId ?? '') : line.invStatusId,
    invStatusName: stock ? (stock.invStatusName ?? '') : line.invStatusName,
    warehouseId: stock ? (stock.wmrWarehouse ?? '') : warehouse?.key,
  }),
  /** A distributor ships the goods of an existing return. */
  shippedReturn: (line, { quantity, stock }) => ({
    model: stock?.model,
    productCode: line.productCode,
    outboundQty: quantity,
    invStatusId: stock?.invStatusId ?? '',
    warehouseId: stock?.wmrWarehouse ?? '',
  }),
} satisfies Record<string, RecordWriter<object>>;
