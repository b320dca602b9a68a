import { addressFields, type Field, type Receiver } from '../../../ComponentLibrary';

export const personFields: Field<Receiver>[] = [
  {
    kind: 'phone',
    key: 'phone',
    section: '用户信息',
    label: '用户手机号',
    required: '请填写用户手机号',
  },
  { kind: 'text', key: 'contact', label: '用户姓名', required: '请填写用户姓名' },
  ...addressFields<Receiver>('regions', 'street', {
    label: '所在地区',
    missing: ['请选择所在地区', '请填写详细地址'],
  }),
];

export const personPayload = ({ phone, contact, regions, street }: Receiver) => ({
  userPhone: phone,
  userName: contact,
  userAddress: street,
  provinceCode: regions.province?.key,
  cityCode: regions.city?.key,
  districtCode: regions.district?.key,
  townCode: regions.town?.key,
});
