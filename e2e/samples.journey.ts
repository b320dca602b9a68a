import assert from 'node:assert/strict';
import { journey } from './journey';

const photo = {
  name: 'drawer.svg',
  mimeType: 'image/svg+xml',
  buffer: Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>'),
};

journey('samples: a display sample is registered, reported as broken and repaired', async tools => {
  const { page, standin, signIn, open, shot } = tools;
  const { displays } = standin.world;
  const waitingModel = displays.find(
    display => display.storeId === 700101 && display.state === 'waiting',
  );
  const shownModel = displays.find(display => display.storeId === 700102 && display.machineSn);
  await signIn();
  await open('/PrototypeManagement');
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last();

  await button('上样').tap();
  await page.getByRole('textbox', { name: '条码' }).fill(`${shownModel?.machineSn}`);
  await button('确定').tap();
  await page.getByText(`条码${shownModel?.machineSn}已上样`).waitFor();
  await page.getByRole('textbox', { name: '条码' }).fill('LY20240501001');
  await button('确定').tap();
  await page.getByText('LY20240501001').waitFor();
  assert.equal(waitingModel?.state, 'shown');

  await button('报修').tap();
  await page.getByText('营销中心审批通过后').waitFor();
  await button('提交').tap();
  await page.getByText('请输入故障描述').waitFor();
  await page.getByPlaceholder('请填写产品故障问题').fill('抽屉卡住');
  await button('添加图/视频').tap();
  const fileChooser = page.waitForEvent('filechooser');
  await page.getByText('从相册选择').tap();
  await (await fileChooser).setFiles(photo);
  await button('提交').tap();

  await button('报修记录').tap();
  await page.getByText('待审批').last().waitFor();
  await shot('repairs of a sample');
  await page.getByRole('button', { name: '返回' }).last().tap();
  await page.getByText('LY20240501001').waitFor();
});
