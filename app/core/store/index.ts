import { createStore, createTypedHooks } from 'easy-peasy';
import { AppStorage } from '../AppStorage';
import { type SystemModel, systemModel } from './systemModel';
import { type UserModel, userModel } from './userModel';

export * from './records';
export { accountOf, sessionOf } from './sessionOf';
export { noUser } from './userModel';

interface StoreModel {
  systemModel: SystemModel;
  userModel: UserModel;
}

export const store = createStore<StoreModel>({ systemModel, userModel }, { devTools: false });

export const { useStoreState, useStoreActions, useStoreDispatch } = createTypedHooks<StoreModel>();

let lastSaved = store.getState().userModel;
store.subscribe(() => {
  const session = store.getState().userModel;
  if (session === lastSaved) return;
  lastSaved = session;
  AppStorage.setStore('userModel', JSON.stringify(session)).catch(() => {});
});

/** The current session, for code outside of components. */
export const session = () => store.getState().userModel;
export const { setUserInfo } = store.getActions().userModel;
