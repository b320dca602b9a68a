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

let kept = store.getState().userModel;
store.subscribe(() => {
  const session = store.getState().userModel;
  if (session === kept) return;
  kept = session;
  AppStorage.setStore('userModel', JSON.stringify(session)).catch(() => {});
});

/** The session as it is now, for code outside screens. */
export const session = () => store.getState().userModel;
export const { setUserInfo } = store.getActions().userModel;
