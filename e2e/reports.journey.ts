import { journey } from './journey';

journey('reports: a chart shows the value of a tapped bar', async ({ page, open, signIn }) => {
  await signIn();
  await open('/PurchaseReport');
  // Bars without sales have no height.
  await page.locator('svg path[d*="l32 0l0 "]:not([d*="l0 0"])').first().tap();
  await page.getByText(/^(冰箱|洗衣机|冷柜|空调|电视): [\d.]+(万|台)$/).waitFor();
});
