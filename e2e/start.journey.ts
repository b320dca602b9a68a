/*
 * Signs in and reaches the 我的 tab while the start picture is still pending.
 */
import { journey } from './journey';

journey('the app opens although its start picture never comes', async ({ page, open, signIn }) => {
  // The empty handler neither answers nor aborts, so the request hangs instead of failing.
  await page.route('**/launch_image*', () => {});
  await signIn();
  await open();
  await page.getByText('我的', { exact: true }).tap();
  await page.waitForURL('**/me*');
});
