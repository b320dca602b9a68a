import type { Option } from '../../api';

/** What the page before has asked. */
export interface Application {
  fileFlag: string;
  rebackCode: string;
  reback: string;
  proposerName: string;
  proposerTel: string;
  organizationCode: string;
  organizationName: string;
  returnAdr: string;
  returnAddressId: string;
  /** The product family's code and name. */
  productModel: string;
  material: string;
}

export interface Product {
  productName?: Option;
  machineNum: string;
  crmCode: string;
  checkDate: string;
  remarks: string;
}

/** This back end wants every product as ten pairs, all in one list, and in this order. */
export const pairsOf = (application: Application, products: Product[]) =>
  products.flatMap(({ productName, machineNum, crmCode, checkDate, remarks }) =>
    Object.entries({
      productModel: application.productModel,
      productColor: '',
      organizationCode: application.organizationCode,
      organizationName: application.organizationName,
      materialName: application.material,
      // Only what was chosen is a model.
      productName: productName?.key ?? '',
      machineNum,
      crmCode,
      checkDate,
      remarks,
    }).map(([name, value]) => ({ name, value: `${value ?? ''}` })),
  );
