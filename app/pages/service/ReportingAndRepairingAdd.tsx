import type { Id } from '../../api/records/common';
import { type ReportParams, useParams } from '../../ComponentLibrary';
import { ReportForm } from './report/ReportForm';
import type { ChosenProduct } from './report/report';

export interface Params extends ReportParams {
  installRepairType: Id;
  product: ChosenProduct;
  buyDateStr: string;
  buyId: Id;
}

/** Form to request the installation or repair of one product in a customer's home. */
export default function ReportingAndRepairingAdd() {
  const { installRepairType, product, buyDateStr, buyId, ...params } = useParams<Params>();
  const line = {
    documentDate: buyDateStr,
    ...product,
    buyId,
    num: 1,
    installRepairType: Number(installRepairType) === 2 ? 2 : 1,
  } as const;
  return <ReportForm several={false} params={{ ...params, productArr: [line] }} />;
}
