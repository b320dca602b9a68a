import assert from 'node:assert/strict';
import { journey } from './journey';

journey('signing: one power of attorney covers several orders', async tools => {
  const { page, standin, open, signIn } = tools;
  await signIn();
  await open('/OrderList');
  await page.getByText('自提', { exact: true }).first().waitFor();
  await page
    .getByTestId('rows')
    .last()
    .evaluate(list => {
      list.scrollTop = 600;
    });
  await page.getByText('去签署自提委托书').tap();
  await page.getByText('批量签署').waitFor();
  await page.getByText('批量签署').tap();
  await page.getByText('请选择需要签署的订单！').waitFor();
  await page.getByText('全选').tap();
  await page.getByText('批量签署').tap();
  const type = (label: string, text: string) => page.getByLabel(label).fill(text);
  await type('提货人姓名', '王建国');
  await type('提货人身份证号', '11010119900307701x');
  await page.getByText('确定').tap();
  await page.getByText('请输入正确格式的身份证号！').waitFor();
  await type('提货人身份证号', '110101199003077010');
  await type('提货人手机号', '13800001111');
  await type('提货人车牌号', '鲁B12345');
  await page.getByText('确定').tap();
  await page.getByText('去授权', { exact: true }).waitFor();
  await page.getByText('去授权', { exact: true }).tap();
  await page.getByText('复制链接', { exact: true }).waitFor();
  await page.getByText('关闭').or(page.getByLabel('关闭')).last().tap();
  const [authorisation] = standin.world.ladings;
  await page.getByText(authorisation?.id ?? '').waitFor();
  assert.equal(standin.world.ladings.length, 1);
  await page.getByText('订单类型').waitFor();
});
