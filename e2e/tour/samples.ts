import type { Line } from '../everyPage';

export default [['PrototypeManagement'], ['PrototypeManagement', {}, 'sink']] satisfies Line[];
