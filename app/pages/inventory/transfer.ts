import { dms, type Option, options, optionsOf } from '../../api';
import { listOfSets } from '../../business/stock/loadStock';
import {
  loadPledge,
  type Pledge,
  type Priced,
  pickStock,
  type Stocked,
  submitStock,
  takeStock,
  volumeOf,
} from '../../ComponentLibrary';
import { byKey } from '../../core/CommonUtils';
import { ShownError } from '../../core/ShownError';

export type TransferLine = Stocked & Priced;

/** The warehouses and addresses of an organisation. */
interface TransferChoices {
  out: Option[];
  in: Option[];
  addresses: Option[];
}

export interface Transfer extends Pledge {
  organisations: Option[];
  modes: Option[];
  choices: TransferChoices;
  organisation?: Option;
  out?: Option;
  in?: Option;
  mode?: Option;
  address?: Option;
  phone: string;
  contact: string;
  remark: string;
  lines: TransferLine[];
}

const as = 'dealer';

async function loadChoices(organisation?: Option): Promise<TransferChoices> {
  const fields = { orgId: organisation?.key ?? '', _loading: true };
  const answer = await dms('getWmrStockTransBaseInfo', fields, { as });
  return {
    out: optionsOf(answer, { from: 'data.warehousesOut', key: 'cId' }),
    in: optionsOf(answer, { from: 'data.warehousesIn', key: 'cId' }),
    addresses: optionsOf(answer, { from: 'data.addressList', key: 'id', name: 'address' }),
  };
}

export async function newTransfer(): Promise<Transfer> {
  const [organisations, modes, choices, pledge] = await Promise.all([
    options(dms('getDealerList', {}, { as })),
    options(dms('getDeliveryMode', { _loading: true }, { as })),
    loadChoices(),
    loadPledge(),
  ]);
  return {
    organisations,
    modes,
    choices,
    ...pledge,
    mode: modes.find(({ key }) => key === '02'),
    phone: '',
    contact: '',
    remark: '',
    lines: [],
  };
}

/**
 * Loads the choices of another organisation. The selected warehouses and address are kept if they
 * are among them.
 */
export async function organisationChanges(transfer: Transfer): Promise<Partial<Transfer>> {
  const choices = await loadChoices(transfer.organisation);
  return {
    choices,
    out: byKey(choices.out, transfer.out?.key) ?? choices.out[0],
    in: byKey(choices.in, transfer.in?.key) ?? choices.in[0],
    address: byKey(choices.addresses, transfer.address?.key) ?? choices.addresses[0],
  };
}

/** Lets the user pick goods of the organisation from the warehouse that sends them. */
export async function pickTransferGoods(transfer: Transfer, replacedLine?: TransferLine) {
  const { organisation, out, lines } = transfer;
  if (!organisation) throw new ShownError('请先选择销售组织');
  if (!out) throw new ShownError('请先选择移出仓库');
  const pickedStock = await pickStock(
    {
      defaultUrl: listOfSets,
      orgId: organisation.key,
      warehouseId: out.key,
      orgShow: true,
      isShowShipper: true,
    },
    lines,
  );
  if (!pickedStock) return undefined;
  const { row } = pickedStock;
  const line = { stock: row, quantity: replacedLine?.quantity ?? 1, price: `${row.xsjg ?? ''}` };
  return takeStock(lines, line, replacedLine);
}

export const saveTransfer = (transfer: Transfer) =>
  submitStock(
    'wmrStockTransSave',
    {
      stockTrans: {
        wmrOutWarehouse: transfer.out?.key,
        wmrOutWarehouseName: transfer.out?.name,
        wmrOutWarehouseType: transfer.out?.type,
        wmrInWarehouse: transfer.in?.key,
        wmrInWarehouseName: transfer.in?.name,
        wmrInWarehouseType: transfer.in?.type,
        contact: transfer.contact,
        phone: transfer.phone,
        addressId: transfer.address?.key,
        deliveryMode: transfer.mode?.key,
        orgId: transfer.organisation?.key,
        message: transfer.remark,
      },
      staItem: transfer.lines.map(line => ({
        productCode: line.stock?.productCode,
        productName: line.stock?.productName,
        bdemandQty: line.quantity,
        invStatus: line.stock?.invStatusId,
        invStatusType: line.stock?.invStatusType,
        price: Number(line.price).toFixed(2),
        volume: volumeOf(line),
        ownerNumber: line.stock?.ownerNumber ?? '',
      })),
      _loading: true,
      _ignoreToast: true,
      _popup: true,
    },
    { as },
  );
