import { alert } from '../popups/alert';
import { ModalFrame as Layer } from './Modal';

export { ActivityIndicator } from './ActivityIndicator';
export { Drawer } from './Drawer';
export { Provider } from './Provider';
export { Toast } from './Toast';

export const Modal = Object.assign(Layer, { alert });
