import assert from 'node:assert/strict';
import { journey } from './journey';

journey('evaluations: an order is evaluated in two steps and commented later', async tools => {
  const { page, standin, open, signIn, shot } = tools;
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const reviewField = page.getByLabel(/^请描述您对产品的评价/);
  const rate = (name: string) => page.getByRole('radio', { name, exact: true }).tap();
  await signIn('agent');
  await open('/OrderList');
  await button('评价').first().tap();
  await rate('产品9分');
  await rate('价格8分');
  // The evaluation isn't complete yet, so it isn't sent.
  await button('提交').tap();
  await page.getByLabel('添加图/视频').last().tap();
  const fileChooser = page.waitForEvent('filechooser');
  await page.getByText('从相册选择').tap();
  const picture = Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>');
  const files = { name: 'shop.svg', mimeType: 'image/svg+xml', buffer: picture };
  await (await fileChooser).setFiles(files);
  await page.getByLabel('删除').waitFor();
  await page.getByText(/^\d+%$/).waitFor({ state: 'detached' });

  await button('返回').tap();
  await button('退出评价').tap();
  await button('评价').first().tap();
  await page.getByRole('radio', { name: '产品9分', checked: true }).waitFor();
  await rate('利润7分');
  await shot('evaluations: a restored form');
  await button('提交').tap();
  await button('去填写').tap();
  await reviewField.fill('利润薄，垃圾');
  standin.faults.add({ on: 'batchAdd', refuse: '系统繁忙', times: 1 });
  await button('提交').tap();
  await page.getByText('系统繁忙').waitFor();
  await button('提交').tap();
  await page.getByText('评价中含有敏感词汇已为您隐藏').waitFor();
  const [evaluation] = standin.world.evaluations;
  assert.equal(evaluation?.remarkUrlEntity.imgUrls.length, 1);

  await button('我的评价').first().tap();
  await button('商品追评').tap();
  await button('查看更早的评价').tap();
  await page.getByText('利润薄，**').last().waitFor();
  await reviewField.fill('顾客反馈不错');
  await shot('evaluations: a later comment');
  await button('发布').tap();
  // Both pages have closed, and the order list is visible again.
  await button('查看详情').first().waitFor();
  await open(`/GoodsEvaluationList?productId=${evaluation?.productId}`);
  await page.getByText('利润薄，**').tap();
  await page.getByText('顾客反馈不错').waitFor();
  await shot('evaluations: an evaluation of a product');
});
