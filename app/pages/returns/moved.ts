import type { ReturnableLine } from '../../api/records/returns';
import type { StockPortion } from '../../ComponentLibrary';
import type { MovedLine } from './goodsBack';

type Write<Record> = (line: ReturnableLine, portion: StockPortion) => Record;

/** One record for each portion, as far as it holds something. */
export const movedRecords = <Record>(
  lines: MovedLine[],
  write: Write<Record>,
  { empty }: { empty?: boolean } = {},
) =>
  lines.flatMap(({ of, portions }) =>
    portions
      .filter(({ quantity, damaged }) => empty || quantity || damaged)
      .map(portion => write(of, portion)),
  );

const priceOf = ({ bprice }: ReturnableLine) => Number(bprice) || 0;

const product = ({ model, productCode }: ReturnableLine) => ({ model, productCode });

/** What each operation wants to know of a portion. */
export const records = {
  /** A dealer books what came back from its sales. */
  received: (line, { quantity, damaged = 0, warehouse }) => ({
    ...product(line),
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
  /** An agent takes in what a distributor has sent. */
  takenIn: (line, { quantity, damaged = 0, warehouse }) => ({
    ...product(line),
    materialCode: line.materialCode,
    invStatusId: line.invStatusId,
    ordinaryQty: quantity,
    imperfectQty: damaged,
    warehouseId: warehouse?.key ?? '',
    bprice: line.bprice,
  }),
  /** A sale is to go back. */
  recalled: (line, { quantity }) => ({
    ...product(line),
    borderedQty: quantity,
    bprice: line.bprice,
    amount: quantity * priceOf(line),
  }),
  /** A purchase goes back, from a warehouse or from a line of the stock. */
  returned: (line, { quantity, warehouse, stock }) => ({
    model: stock?.model ?? line.model,
    productCode: line.productCode,
    borderedQty: quantity,
    bprice: line.bprice,
    amount: quantity * priceOf(line),
    invStatusId: stock ? (stock.invStatusId ?? '') : line.invStatusId,
    invStatusName: stock ? (stock.invStatusName ?? '') : line.invStatusName,
    warehouseId: stock ? (stock.wmrWarehouse ?? '') : warehouse?.key,
  }),
  /** What the agent wants back leaves the stock. */
  shipped: (line, { quantity, stock }) => ({
    model: stock?.model,
    productCode: line.productCode,
    outboundQty: quantity,
    invStatusId: stock?.invStatusId ?? '',
    warehouseId: stock?.wmrWarehouse ?? '',
  }),
} satisfies Record<string, Write<object>>;
