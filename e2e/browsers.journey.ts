import assert from 'node:assert/strict';
import { questions } from '../server/standin/world/serviceScores';
import { journey } from './journey';
import { openRoute } from './openRoute';

journey('browsers: the app starts in a browser of 2021', async ({ page, signIn, open }) => {
  await page.addInitScript(() => {
    Reflect.deleteProperty(Object, 'hasOwn');
    for (const { prototype } of [Array, String, Object.getPrototypeOf(Int8Array)])
      for (const name of ['at', 'findLast', 'findLastIndex']) delete prototype[name];
    // They lack the Permissions API, too.
    Reflect.deleteProperty(Navigator.prototype, 'permissions');
  });
  await page.context().setGeolocation({ longitude: 120.46, latitude: 36.1 });
  await page.context().grantPermissions(['geolocation']);
  await signIn();
  await open('/cart');
  await page.getByRole('checkbox', { name: '全选' }).waitFor();
  const results = await page.evaluate(() => [
    [1, 2, 3].at(-1),
    'abc'.at(-3),
    [1, 2, 3].at(3),
    [1, 2, 3, 4].findLast(number => number % 2),
    [1, 3].findLastIndex(number => number > 3),
    Object.hasOwn({ a: undefined }, 'a'),
    Object.hasOwn({}, 'toString'),
  ]);
  assert.deepEqual(results, [3, 'a', undefined, 3, -1, true, false]);
  await open('/Mystore');
  await page.getByRole('button', { name: '青岛市' }).waitFor();
});

journey('browsers: the photo chooser opens again after it was cancelled', async tools => {
  const { page, signIn, open } = tools;
  await signIn();
  await open('/ProblemCreation');
  const idleUploadTile = page.locator('[aria-label=上传图片]:not([aria-busy=true])');
  for (let count = 0; count < 2; count++) {
    const fileChooser = page.waitForEvent('filechooser');
    await idleUploadTile.tap();
    // The chooser is closed without a file. Older browsers send no event then.
    await fileChooser;
    await page.waitForTimeout(3000);
    await page.getByRole('heading').first().tap();
  }
  await idleUploadTile.waitFor();
});

journey("browsers: a message appears when the browser can't run the app", async ({ phone }) => {
  const page = await (await phone('none')).newPage();
  await page.route(/\.(js|bundle)\b/, route => route.fulfill({ body: 'a newer language' }));
  await page.goto('/');
  await page.getByText('请升级浏览器后使用').waitFor();
});

journey('browsers: a vertical swipe that starts on a slider scrolls the page', async tools => {
  const { page, standin, open, signIn } = tools;
  await signIn();
  await open('/');
  const desc = questions.map(titleName => ({ titleName }));
  await openRoute(page, 'serviceComDetail', { item: standin.world.judged[1], desc, id: 4101 });
  const slider = page.getByRole('slider').nth(2);
  await slider.waitFor();
  const findBox = async () =>
    (await slider.boundingBox()) ?? assert.fail('The slider is not visible');
  const score = () => slider.getAttribute('aria-valuenow').then(Number);

  const { x, y, width, height } = await findBox();
  const devtools = await page.context().newCDPSession(page);
  const touch = (
    type: 'touchStart' | 'touchMove' | 'touchEnd',
    ...points: { x: number; y: number }[]
  ) => devtools.send('Input.dispatchTouchEvent', { type, touchPoints: points });
  const middle = { x: x + width / 2, y: y + height / 2 };
  await touch('touchStart', middle);
  for (let distance = 20; distance <= 100; distance += 20)
    await touch('touchMove', { ...middle, y: middle.y - distance });
  await touch('touchEnd');
  await page.waitForTimeout(500);
  assert.ok((await findBox()).y < y);
  assert.equal(await score(), 0);

  const newBox = await findBox();
  await page.touchscreen.tap(middle.x, newBox.y + height / 2);
  await page.waitForTimeout(100);
  assert.equal(await score(), 10);
  const start = { x: middle.x, y: newBox.y + height / 2 };
  await touch('touchStart', start);
  for (let distance = 10; distance <= width / 4; distance += 10)
    await touch('touchMove', { ...start, x: start.x + distance });
  await touch('touchEnd');
  assert.ok((await score()) > 12);
});
