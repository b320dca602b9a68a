import assert from 'node:assert/strict';
import { journey } from './journey';

journey(
  'a document of hundreds of lines is drawn where its user is, and keeps its place',
  async ({ page, standin, open, signIn, shot }) => {
    const [transfer] = standin.world.transfers;
    const [item] = transfer?.items ?? [];
    if (!transfer || !item) throw new Error('Nothing was moved');
    transfer.items = Array.from({ length: 300 }, (_, at) => ({
      ...item,
      id: at + 1,
      quantity: 1001 + at,
    }));
    const line = (place: number) => page.getByText(`x${1000 + place}`, { exact: true }).last();
    const top = async (place: number) => Math.round((await line(place).boundingBox())?.y ?? 0);

    await signIn();
    await open('/TransfersList');
    await line(20).waitFor();
    assert.ok((await page.locator('img').count()) < 100);
    assert.equal(await line(80).count(), 0);
    await page.setViewportSize({ width: 375, height: 6000 });
    await line(80).waitFor();
    await page.setViewportSize({ width: 375, height: 812 });
    const details = page.getByRole('button', { name: '查看详情', exact: true }).first();
    await details.scrollIntoViewIfNeeded();
    await line(300).waitFor();
    assert.equal(await line(150).count(), 0);
    await shot('long document');
    const before = await top(300);

    await details.tap();
    await page.getByText('明细信息').waitFor();
    await line(20).scrollIntoViewIfNeeded();
    await line(30).scrollIntoViewIfNeeded();
    await line(40).waitFor();
    await page.goBack();
    await page.getByText('明细信息').waitFor({ state: 'detached' });
    assert.equal(await top(300), before);
  },
);
