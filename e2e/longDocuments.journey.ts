import assert from 'node:assert/strict';
import { journey } from './journey';

journey(
  'longDocuments: only visible lines are rendered, and the scroll position is kept',
  async ({ page, standin, open, signIn, shot }) => {
    const [transfer] = standin.world.transfers;
    const [item] = transfer?.items ?? [];
    if (!transfer || !item) throw new Error('There is no transfer');
    transfer.items = Array.from({ length: 300 }, (_, index) => ({
      ...item,
      id: index + 1,
      quantity: 1001 + index,
    }));
    const line = (number: number) => page.getByText(`x${1000 + number}`, { exact: true }).last();
    const top = async (number: number) => Math.round((await line(number).boundingBox())?.y ?? 0);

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
    const oldTop = await top(300);

    await details.tap();
    await page.getByText('明细信息').waitFor();
    await line(20).scrollIntoViewIfNeeded();
    await line(30).scrollIntoViewIfNeeded();
    await line(40).waitFor();
    await page.goBack();
    await page.getByText('明细信息').waitFor({ state: 'detached' });
    assert.equal(await top(300), oldTop);
  },
);
