import type { Line } from '../tour.journey';

export default [['PrototypeManagement'], ['PrototypeManagement', {}, 'sink']] satisfies Line[];
