import { questions } from '../../server/standin/world/serviceScores';
import type { Line, World } from '../visitEveryPage';

/**
 * Stores have numeric ids here, though some params below write them as text: `===` wouldn't match
 * '700101'.
 */
const customerPhone = (world: World) =>
  world.orders.find(({ sellerId, storeId }) => sellerId === 501 && storeId === 700101)?.phone;

export default [
  ['ReportingAndRepairingAdd2', { type: '1', productArr: [{ installRepairType: 2, num: 1 }] }],
  ['ReportingAndRepairingAdd'],
  [
    'SelectProduct',
    world => ({ installRepairType: 1, userPhone: customerPhone(world), storeKdvCode: 'S700101' }),
  ],
  ['ServiceWorkOrderList'],
  [
    'RepairReport',
    {
      type: 'submit',
      yjid: 1,
      orgCode: 'LY10',
      productName: 'BCD-415WLY1',
      productDate: '2024-03-01',
      store: { id: '700101', fullName: '海岚电器崂山旗舰店' },
    },
  ],
  ['EngineeringInstallReport'],
  ['ServiceEvaluationList'],
  [
    'serviceComDetail',
    world => ({
      item: world.judged[1],
      desc: questions.map(titleName => ({ titleName })),
      id: 4101,
    }),
  ],
] satisfies Line[];
