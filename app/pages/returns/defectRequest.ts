import type { Option } from '../../api';
import type { Id } from '../../api/records/common';

/** The values from the previous page. */
export interface DefectRequest {
  fileFlag: string;
  rebackCode: Id;
  reback: string;
  proposerName: string;
  proposerTel: string;
  organizationCode: Id;
  organizationName: string;
  returnAdr: string;
  returnAddressId: Id;
  /** The product family's code and name. */
  productModel: Id;
  material: string;
}

export interface DefectProduct {
  productName?: Option;
  machineNum: string;
  crmCode: string;
  checkDate: string;
  remarks: string;
}

/** The back end expects one list with ten pairs for each product, in this order. */
export const productPairs = (application: DefectRequest, products: DefectProduct[]) =>
  products.flatMap(({ productName, machineNum, crmCode, checkDate, remarks }) =>
    Object.entries({
      productModel: application.productModel,
      productColor: '',
      organizationCode: application.organizationCode,
      organizationName: application.organizationName,
      materialName: application.material,
      // Typed text counts as a model only if it was chosen from the list.
      productName: productName?.key ?? '',
      machineNum,
      crmCode,
      checkDate,
      remarks,
    }).map(([name, value]) => ({ name, value: `${value ?? ''}` })),
  );
