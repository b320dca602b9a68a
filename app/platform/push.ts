import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';

/** `payload` is the JSON text that the back end sent along. */
export interface PushEvent {
  payload: string;
}

// Notifications are for users who don't have the app open; the others aren't interrupted.
Notifications.setNotificationHandler(null);

/** An iPhone leaves what Apple's service brought in the trigger, and nothing in the content. */
function event({ request }: Notifications.Notification): PushEvent {
  const { content, trigger } = request;
  const brought = trigger && 'payload' in trigger ? trigger.payload : undefined;
  const payload = content.data?.payload ?? brought?.payload ?? '';
  return { payload: typeof payload === 'string' ? payload : JSON.stringify(payload) };
}

/** Android shows notifications in a channel only, and newer ones only if the user agrees. */
async function openChannel() {
  const importance = Notifications.AndroidImportance.HIGH;
  await Notifications.setNotificationChannelAsync('default', { name: '消息通知', importance });
  await push.ask();
}

/** The last notification whose click was reported. */
let told: string | undefined;

export const push = {
  /** Asks to show notifications. Without permission there are none, and the app goes on. */
  async ask(): Promise<void> {
    await Notifications.requestPermissionsAsync();
  },
  async clientId(): Promise<string> {
    if (Platform.OS === 'android') await openChannel().catch(() => {});
    const token = await Notifications.getDevicePushTokenAsync();
    return typeof token.data === 'string' ? token.data : JSON.stringify(token.data);
  },
  onReceived(listener: (received: PushEvent) => void): () => void {
    const subscription = Notifications.addNotificationReceivedListener(n => listener(event(n)));
    return () => subscription.remove();
  },
  onClicked(listener: (clicked: PushEvent) => void): () => void {
    function tell({ notification }: Notifications.NotificationResponse) {
      const { identifier } = notification.request;
      if (identifier === told) return;
      told = identifier;
      // Else the click would be reported again when an update restarts the app.
      Notifications.clearLastNotificationResponse();
      listener(event(notification));
    }
    const subscription = Notifications.addNotificationResponseReceivedListener(tell);
    // The click that started the app came before this listener was added.
    const first = Notifications.getLastNotificationResponse();
    if (first) tell(first);
    return () => subscription.remove();
  },
};
