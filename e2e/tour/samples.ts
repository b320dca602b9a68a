/*
 * Opens the prototype page twice, with the default account and as "sink".
 */
import type { Line } from '../visitEveryPage';

export default [['PrototypeManagement'], ['PrototypeManagement', {}, 'sink']] satisfies Line[];
