import assert from 'node:assert/strict';
import { accountNamed } from '../server/standin/world/accounts';
import { type Message, messagesOf } from '../server/standin/world/messages';
import { trackRequests } from './browser';
import { faultOnPage } from './faultOnPage';
import type { Journey } from './journey';
import { journey } from './journey';
import { openRoute } from './openRoute';

const actions = ({ page }: Journey) => ({
  button: (name: string) => page.getByRole('button', { name, exact: true }).last(),
  shows: (text: string | RegExp) => page.getByText(text).last().waitFor(),
});

/** `offersCamera`: the form asks first whether to use the camera. */
async function choosePicture({ page }: Journey, offersCamera = false) {
  const fileChooser = page.waitForEvent('filechooser');
  await page
    .getByLabel(/^(上传图片|可再添加)/)
    .last()
    .tap();
  if (offersCamera) await page.getByText('从相册选择').tap();
  const buffer = Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>');
  await (await fileChooser).setFiles({ name: 'a.svg', mimeType: 'image/svg+xml', buffer });
  await page.getByLabel('删除').last().waitFor();
}

journey(
  'messages: a problem is reported over a bad connection, answered, closed and rated',
  async tools => {
    const { page, standin, open, signIn, shot } = tools;
    const { button, shows } = actions(tools);
    await signIn();
    await open('/ProblemCreation');
    await page.getByLabel('请描述您的问题').fill('到货少了两台');
    await page.getByText('物流问题').tap();
    await page.getByText('少件错件').tap();
    await page.context().setOffline(true);
    await choosePicture(tools);
    await shows('网络异常，联网后继续上传');
    await page.context().setOffline(false);
    await page.getByText(/^\d+%$/).waitFor({ state: 'detached' });
    await page.context().setOffline(true);
    await button('提交').tap();
    await shows('网络异常，请联网后重试');
    await page.context().setOffline(false);
    await button('提交').tap();
    await page.waitForURL('**/ProblemCommunication*');
    await page.getByLabel('查看图片').waitFor();
    await button('催办').tap();
    await shows('催办成功');

    await open('/Notification');
    await page.getByText('服务通知').tap();
    await page.getByRole('button', { name: '待回复' }).first().tap();
    await shows('您反馈的问题已核实');
    await button('发起申诉').tap();
    await page.getByPlaceholder('说点什么吧~').fill('数量仍不对');
    await choosePicture(tools);
    standin.faults.add({ on: 'custSs', refuse: '系统繁忙', times: 1 });
    await button('发送').tap();
    await shows('系统繁忙');
    await shot('messages: a refused reply');
    await button('发送').tap();
    await shows('申诉成功');
    await shows('数量仍不对');
    await shot('messages: a conversation about a problem');

    await button('催办').tap();
    await button('已解决(问题关闭)').tap();
    await button('确定').tap();
    await shows('邀您评价');
    await button('提交评价').tap();
    await shows('请选择星级');
    await page.getByRole('radio', { name: '满意', exact: true }).tap();
    await button('提交评价').tap();
    await shows('“满意”');
    assert.deepEqual(standin.world.problems[0]?.rating, { stars: 4, text: '' });
  },
);

journey('messages: to-dos disappear once they are done', async tools => {
  const { page, standin, open, signIn, shot } = tools;
  const { button, shows } = actions(tools);
  await signIn();
  await open('/InHandList');
  await page.getByText('专卖店建设').tap();
  await button('待处理').tap();
  // Meanwhile users can't leave: the bank's page would open over another one.
  standin.faults.add({ on: 'custShop/payInfo', delay: 1000, times: 1 });
  await page.getByRole('radio', { name: '线上打款' }).tap();
  await page.getByLabel('请稍候').waitFor();
  await page.frameLocator('iframe').getByText('确认支付').click();
  await page.frameLocator('iframe').getByText('支付成功').waitFor();
  await button('返回').tap();
  await shows('线上打款支付');
  // One step back also leaves the pages that were opened inside the bank's frame.
  await page.waitForURL('**/SpecialtyTodo*');
  await button('提交').tap();
  await shows('请上传首批打款凭证');
  await choosePicture(tools, true);
  await shot('messages: documents for a new store');
  await button('提交').tap();
  await shows('暂无专卖店建设哦~');

  // Contracts are signed in a new window.
  await button('返回').tap();
  await page.getByText('合同签署').tap();
  const newWindow = page.waitForEvent('popup');
  await page.getByText('年度合同待签署').waitFor();
  // Some browsers block a new window if a request was sent between the tap and its opening.
  await page.evaluate(() => {
    const { open } = window;
    window.open = () => {
      window.open = open;
      return null;
    };
  });
  await page.getByRole('button', { name: '去签署' }).first().tap();
  await button('打开').tap();
  const contract = await newWindow;
  await contract.getByText('确认签署').tap();
  await contract.getByText('合同已签署').waitFor();
  await contract.close();
  await page.evaluate(() => window.dispatchEvent(new Event('focus')));
  await page.getByText('年度合同待签署').waitFor({ state: 'detached' });

  await button('返回').tap();
  await page.getByText('订单审核').tap();
  const confirmation = page.getByText('到货周待确认');
  await confirmation.waitFor();
  const statuses = await page.getByText(/待支付$|待确认$/).allInnerTexts();
  await page.getByRole('button', { name: '待处理' }).nth(statuses.indexOf('到货周待确认')).tap();
  await shows('申请提前到货周');
  const refusal = { json: { code: 500 } };
  await page.route(/updateConsultLog/, route => route.fulfill(refusal), { times: 1 });
  await button('不同意').tap();
  await shows('操作失败');
  // The second decision is ignored while the first is being sent. The list shows the lost result.
  standin.faults.add({ on: 'updateConsultLog', delay: 1500, lost: 'answer', instead: 502 });
  await button('同意').tap();
  await button('不同意').tap();
  await shot('messages: a decision that is being sent');
  await shows(/^操作结果未知/);
  await button('知道了').tap();
  await confirmation.waitFor({ state: 'detached' });
  assert.equal(standin.sent('updateConsultLog').length, 1);
  assert.equal(standin.world.consultations.find(({ agreed }) => agreed)?.weekName, 'N+1');
});

journey('messages: an announcement opens its links, and counts as read', async tools => {
  const { page, standin, open, signIn } = tools;
  const { button } = actions(tools);
  for (const announcement of standin.world.messages.announcements)
    announcement.content = `${announcement.content.replaceAll('<img', '<img style="height:900px"')}
      <img src="data:," onerror="document.links[0].click()" hidden>
      <script>document.links[0].click()</script>
      <meta http-equiv="refresh" content="0;url=/"><form action="/"><button>提交</button></form>
      <table><td>${'BCD510'.repeat(20)}<td>提货价</table><p style="line-height:0.5">完</p>`;
  await signIn();
  await open('/AnnouncementlistNew');
  await page.getByRole('tab', { name: /未读\s*3/ }).waitFor();
  await page.getByRole('button', { name: '查看详情' }).first().tap();
  const body = page.frameLocator('iframe');
  await body.getByText('提交').click();
  await body.getByText('BCD510').hover();
  await page.mouse.wheel(2000, 9);
  await page.waitForTimeout(500);
  const priceColumn = await body.getByText('提货价').boundingBox();
  assert.ok(priceColumn && priceColumn.x < 375, 'A wide table can be scrolled');
  const scrolledDown = await body.locator('body > div').evaluate(({ scrollTop }) => scrollTop);
  assert.equal(scrolledDown, 0, 'Only the page scrolls up and down');
  const picture = await body.getByRole('img').nth(1).boundingBox();
  assert.ok(picture && picture.height < picture.width, 'Pictures keep their proportions');
  await body.getByRole('img').nth(1).click();
  await page.getByText('2 / 2').waitFor();
  await button('关闭').tap();
  await body.getByText('查看详情').click();
  await page.waitForURL('**/PublicWebview*');
  // The linked site may refuse to be framed.
  const newWindow = page.context().waitForEvent('page');
  await page.getByRole('link', { name: '新窗口打开' }).tap();
  await (await newWindow).close();
  await button('返回').tap();
  await button('返回').tap();
  await page.getByRole('tab', { name: /未读\s*2/ }).waitFor();
});

/** Some messages are only to be read, are handled elsewhere, or name a person to call. */
const hasNoPage = ({ targetUrl, orderCode }: Message) =>
  /^(none|financialToDo|contractToDo)$/.test(targetUrl) || /^(dmp|crm)@/.test(orderCode);

journey('messages: every kind of to-do and notification opens a working page', async tools => {
  const { page, standin, open, signIn } = tools;
  await page.context().setGeolocation({ latitude: 36.1, longitude: 120.4 });
  await page.context().grantPermissions(['geolocation']);
  await signIn();
  await open();
  const untilIdle = trackRequests(page, 150);
  const faults: string[] = [];
  const { todos, notices } = messagesOf(standin.world, accountNamed(standin.world, 'demo'));
  for (const [list, box] of [
    ['ToDoList', todos],
    ['NotificationList', notices],
  ] as const) {
    const messages = box.filter(message => !message.done && !hasNoPage(message)).reverse();
    const kinds = new Map(
      messages.map(message => [`${message.targetUrl} ${message.sourceUrl}`, message]),
    );
    assert(kinds.size > 8);
    for (const [kind, { group, title2, type2, content }] of kinds) {
      await openRoute(page, list, { code: group, title: title2, type: type2, isRead: false });
      const cards = page.locator('div', { hasText: content, has: page.getByRole('button') });
      // The last match is the innermost element, the message's card.
      await cards.last().getByRole('button').first().tap();
      await page.waitForURL(({ pathname }) => !pathname.endsWith(list));
      const fault = await faultOnPage(page, untilIdle);
      if (fault) faults.push(`${kind} ${fault}`);
    }
  }
  assert.deepEqual(faults, []);
});
