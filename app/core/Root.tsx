import { StoreProvider } from 'easy-peasy';
import { useEffect, useState } from 'react';
import { push } from '../platform/push';
import { AppStorage } from './AppStorage';
import { startHeartbeat } from './heartbeat';
import { Provider } from './kit';
import { onPushClicked } from './pushTarget';
import { Router, type RouterProps } from './router/Router';
import { setUserInfo, store } from './store';
import { UpdateRestart } from './UpdateRestart';

function startServices() {
  push.clientId().then(
    clientId => clientId && setUserInfo({ clientId }),
    () => {},
  );
  const releases = [
    push.onReceived(event => console.log('received', JSON.stringify(event))),
    push.onClicked(event => onPushClicked(event.payload)),
  ];
  // If the app was closed on the sign-in page, this flag is still set, and would keep the login from being
  // renewed.
  AppStorage.setStore('isLoginIng', '0').catch(() => {});
  releases.push(startHeartbeat());
  return () => {
    for (const release of releases) release();
    setUserInfo({ firstNotification: true });
  };
}

export function Root(props: RouterProps) {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    const release = startServices();
    setReady(true);
    return release;
  }, []);
  if (!ready) return null;
  return (
    // The provider renders popups outside of their pages, and they read the session, too.
    <StoreProvider store={store}>
      <Provider>
        <Router {...props} />
        <UpdateRestart />
      </Provider>
    </StoreProvider>
  );
}
