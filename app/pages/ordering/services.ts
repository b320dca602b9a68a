import { MainApiClient as api, type Option, options } from '../../api';
import type { Order } from '../../business/order/order';
import type { Field } from '../../ComponentLibrary';

interface Served extends Pick<Order, 'method'> {
  /** What is done at the end user's home. */
  services?: Option[];
}

export const serviceField: Field<Served> = {
  label: '服务方式',
  key: 'services',
  kind: 'choices',
  shown: ({ method }) => method?.toUser,
  options: () =>
    options(
      api.comm_queryServiceTypeSelectnd_POST,
      {},
      { key: 'serviceTypeCode', name: 'serviceTypeName' },
    ),
};

export const serviceCodes = ({ method, services = [] }: Served) =>
  method?.toUser ? services.map(({ key }) => key).join(',') : undefined;
