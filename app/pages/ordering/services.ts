import { MainApiClient as api, type Option, options } from '../../api';
import type { Order } from '../../business/order/order';
import type { Field } from '../../ComponentLibrary';

interface WithServices extends Pick<Order, 'method'> {
  /** Services at the end user's home. */
  services?: Option[];
}

export const serviceField: Field<WithServices> = {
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

export const serviceCodes = ({ method, services = [] }: WithServices) =>
  method?.toUser ? services.map(({ key }) => key).join(',') : undefined;
