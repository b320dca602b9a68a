import assert from 'node:assert/strict';
import { questions } from '../server/standin/world/serviceScores';
import { journey } from './journey';
import { openRoute } from './openRoute';

journey('a browser of 2021 starts the app', async ({ page, signIn, open }) => {
  await page.addInitScript(() => {
    Reflect.deleteProperty(Object, 'hasOwn');
    for (const { prototype } of [Array, String, Object.getPrototypeOf(Int8Array)])
      for (const name of ['at', 'findLast', 'findLastIndex']) delete prototype[name];
    // Nor do they tell what a page may do before it has asked.
    Reflect.deleteProperty(Navigator.prototype, 'permissions');
  });
  await page.context().setGeolocation({ longitude: 120.46, latitude: 36.1 });
  await page.context().grantPermissions(['geolocation']);
  await signIn();
  await open('/cart');
  await page.getByRole('checkbox', { name: '全选' }).waitFor();
  const found = await page.evaluate(() => [
    [1, 2, 3].at(-1),
    'abc'.at(-3),
    [1, 2, 3].at(3),
    [1, 2, 3, 4].findLast(one => one % 2),
    [1, 3].findLastIndex(one => one > 3),
    Object.hasOwn({ a: undefined }, 'a'),
    Object.hasOwn({}, 'toString'),
  ]);
  assert.deepEqual(found, [3, 'a', undefined, 3, -1, true, false]);
  await open('/Mystore');
  await page.getByRole('button', { name: '青岛市' }).waitFor();
});

journey('whoever closes the photo chooser without a photo can open it again', async tools => {
  const { page, signIn, open } = tools;
  await signIn();
  await open('/ProblemCreation');
  const free = page.locator('[aria-label=上传图片]:not([aria-busy=true])');
  for (let times = 0; times < 2; times++) {
    const choosing = page.waitForEvent('filechooser');
    await free.tap();
    // Closed: older browsers say nothing of it.
    await choosing;
    await page.getByRole('heading').first().tap();
  }
  await free.waitFor();
});

journey('a browser that can not read the program says so', async ({ phone }) => {
  const page = await (await phone('none')).newPage();
  await page.route(/\.(js|bundle)\b/, route => route.fulfill({ body: 'a newer language' }));
  await page.goto('/');
  await page.getByText('请升级浏览器后使用').waitFor();
});

journey('a swipe that begins on a scale moves the page; a tap sets it', async tools => {
  const { page, standin, open, signIn } = tools;
  await signIn();
  await open('/');
  const desc = questions.map(titleName => ({ titleName }));
  await openRoute(page, 'serviceComDetail', { item: standin.world.judged[1], desc, id: 4101 });
  const scale = page.getByRole('slider').nth(2);
  await scale.waitFor();
  const place = async () => (await scale.boundingBox()) ?? assert.fail('It is not there');
  const score = () => scale.getAttribute('aria-valuenow').then(Number);

  const { x, y, width, height } = await place();
  const hand = await page.context().newCDPSession(page);
  const touch = (
    type: 'touchStart' | 'touchMove' | 'touchEnd',
    ...at: { x: number; y: number }[]
  ) => hand.send('Input.dispatchTouchEvent', { type, touchPoints: at });
  const middle = { x: x + width / 2, y: y + height / 2 };
  await touch('touchStart', middle);
  for (let up = 20; up <= 100; up += 20) await touch('touchMove', { ...middle, y: middle.y - up });
  await touch('touchEnd');
  await page.waitForTimeout(500);
  assert.ok((await place()).y < y);
  assert.equal(await score(), 0);

  const now = await place();
  await page.touchscreen.tap(middle.x, now.y + height / 2);
  await page.waitForTimeout(100);
  assert.equal(await score(), 10);
  const from = { x: middle.x, y: now.y + height / 2 };
  await touch('touchStart', from);
  for (let on = 10; on <= width / 4; on += 10)
    await touch('touchMove', { ...from, x: from.x + on });
  await touch('touchEnd');
  assert.ok((await score()) > 12);
});
