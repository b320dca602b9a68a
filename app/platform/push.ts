import * as Notifications from 'expo-notifications';

/** `payload` is the JSON text that the back end sent along. */
export interface PushEvent {
  payload: string;
}

const event = (notification: Notifications.Notification): PushEvent => ({
  payload: String(notification.request.content.data?.payload ?? ''),
});

export const push = {
  async clientId(): Promise<string> {
    const token = await Notifications.getDevicePushTokenAsync();
    return typeof token.data === 'string' ? token.data : JSON.stringify(token.data);
  },
  onReceived(listener: (received: PushEvent) => void): () => void {
    const subscription = Notifications.addNotificationReceivedListener(n => listener(event(n)));
    return () => subscription.remove();
  },
  onClicked(listener: (clicked: PushEvent) => void): () => void {
    const subscription = Notifications.addNotificationResponseReceivedListener(response =>
      listener(event(response.notification)),
    );
    return () => subscription.remove();
  },
};
