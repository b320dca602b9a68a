export { default as ActivityIndicator } from '@ant-design/react-native/lib/activity-indicator';
export { Modal } from './Modal';
export { Provider } from './Provider';
export { Toast } from './Toast';
