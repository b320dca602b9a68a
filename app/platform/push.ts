import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';

/** `payload` is the JSON text that the back end has sent. */
export interface PushEvent {
  payload: string;
}

// While the app is open, notifications aren't shown.
Notifications.setNotificationHandler(null);

/** On iPhones, the payload is in the trigger instead of the content. */
function toEvent({ request }: Notifications.Notification): PushEvent {
  const { content, trigger } = request;
  const apnsPayload = trigger && 'payload' in trigger ? trigger.payload : undefined;
  const payload = content.data?.payload ?? apnsPayload?.payload ?? '';
  return { payload: typeof payload === 'string' ? payload : JSON.stringify(payload) };
}

/** Android needs a channel to show notifications, and newer versions also the user's permission. */
async function openChannel() {
  const importance = Notifications.AndroidImportance.HIGH;
  await Notifications.setNotificationChannelAsync('default', { name: '消息通知', importance });
  await push.ask();
}

/** The id of the last notification whose click was reported. */
let lastClicked: string | undefined;

export const push = {
  /** Asks for permission to show notifications. The app also works without it. */
  async ask(): Promise<void> {
    await Notifications.requestPermissionsAsync();
  },
  async clientId(): Promise<string> {
    if (Platform.OS === 'android') await openChannel().catch(() => {});
    const token = await Notifications.getDevicePushTokenAsync();
    return typeof token.data === 'string' ? token.data : JSON.stringify(token.data);
  },
  onReceived(listener: (received: PushEvent) => void): () => void {
    const subscription = Notifications.addNotificationReceivedListener(n => listener(toEvent(n)));
    return () => subscription.remove();
  },
  onClicked(listener: (clicked: PushEvent) => void): () => void {
    function report({ notification }: Notifications.NotificationResponse) {
      const { identifier } = notification.request;
      if (identifier === lastClicked) return;
      lastClicked = identifier;
      // Otherwise the click would be reported again when an update restarts the app.
      Notifications.clearLastNotificationResponse();
      listener(toEvent(notification));
    }
    const subscription = Notifications.addNotificationResponseReceivedListener(report);
    // The click that started the app happened before the listener was added.
    const first = Notifications.getLastNotificationResponse();
    if (first) report(first);
    return () => subscription.remove();
  },
};
