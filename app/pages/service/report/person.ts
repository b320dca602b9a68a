import { addressFields, type Field, type Regions } from '../../../ComponentLibrary';

/** Who is visited, and where. */
export interface Person {
  phone: string;
  name: string;
  regions: Regions;
  street: string;
}

export const personFields: Field<Person>[] = [
  {
    kind: 'phone',
    key: 'phone',
    section: '用户信息',
    label: '用户手机号',
    required: '请填写用户手机号',
  },
  { kind: 'text', key: 'name', label: '用户姓名', required: '请填写用户姓名' },
  ...addressFields<Person>('regions', 'street', {
    label: '所在地区',
    missing: ['请选择所在地区', '请填写详细地址'],
  }),
];

export const personSent = ({ phone, name, regions, street }: Person) => ({
  userPhone: phone,
  userName: name,
  userAddress: street,
  provinceCode: regions.province?.key,
  cityCode: regions.city?.key,
  districtCode: regions.district?.key,
  townCode: regions.town?.key,
});
