import assert from 'node:assert/strict';
import { accountNamed } from '../server/standin/world/accounts';
import { boxOf, type Message } from '../server/standin/world/messages';
import { calmOf } from './browser';
import { faultOnPage } from './faultOnPage';
import type { Journey } from './journey';
import { journey } from './journey';
import { openRoute } from './openRoute';

/** Ways to what a page shows. */
const handsOf = ({ page }: Journey) => ({
  button: (name: string) => page.getByRole('button', { name, exact: true }).last(),
  shows: (text: string | RegExp) => page.getByText(text).last().waitFor(),
});

/** Some forms offer the camera, too. */
async function choosePicture({ page }: Journey, offersCamera = false) {
  const choosing = page.waitForEvent('filechooser');
  await page
    .getByLabel(/^(上传图片|可再添加)/)
    .last()
    .tap();
  if (offersCamera) await page.getByText('从相册选择').tap();
  const buffer = Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>');
  await (await choosing).setFiles({ name: 'a.svg', mimeType: 'image/svg+xml', buffer });
  await page.getByLabel('删除').last().waitFor();
}

journey(
  'a problem is urged, its answer found, appealed against, settled and rated',
  async tools => {
    const { page, standin, open, signIn, shot } = tools;
    const { button, shows } = handsOf(tools);
    await signIn();
    await open('/ProblemCreation');
    await page.getByLabel('请描述您的问题').fill('到货少了两台');
    await page.getByText('物流问题').tap();
    await page.getByText('少件错件').tap();
    await choosePicture(tools);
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
    await shot('messages: a reply that was refused');
    await button('发送').tap();
    await shows('申诉成功');
    await shows('数量仍不对');
    await shot('messages: a problem and what was said');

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

journey('what is to be done is gone once it is done, wherever that was', async tools => {
  const { page, standin, open, signIn, shot } = tools;
  const { button, shows } = handsOf(tools);
  await signIn();
  await open('/InHandList');
  await page.getByText('专卖店建设').tap();
  await button('待处理').tap();
  await page.getByRole('radio', { name: '线上打款' }).tap();
  await page.frameLocator('iframe').getByText('确认支付').click();
  await page.frameLocator('iframe').getByText('支付成功').waitFor();
  await button('返回').tap();
  await shows('线上打款支付');
  // What was opened in the bank's frame is left, too.
  await page.waitForURL('**/SpecialtyTodo*');
  await button('提交').tap();
  await shows('请上传首批打款凭证');
  await choosePicture(tools, true);
  await shot('messages: what is handed in for a store');
  await button('提交').tap();
  await shows('暂无专卖店建设哦~');

  // A contract is signed in a window of its own.
  await button('返回').tap();
  await page.getByText('合同签署').tap();
  const opening = page.waitForEvent('popup');
  await page.getByText('年度合同待签署').waitFor();
  // Some browsers open no window if a request comes between the tap and it.
  await page.evaluate(() => {
    const { open } = window;
    window.open = () => {
      window.open = open;
      return null;
    };
  });
  await page.getByRole('button', { name: '去签署' }).first().tap();
  await button('打开').tap();
  const contract = await opening;
  await contract.getByText('确认签署').tap();
  await contract.getByText('合同已签署').waitFor();
  await contract.close();
  await page.evaluate(() => window.dispatchEvent(new Event('focus')));
  await page.getByText('年度合同待签署').waitFor({ state: 'detached' });

  await button('返回').tap();
  await page.getByText('订单审核').tap();
  const asked = page.getByText('到货周待确认');
  await asked.waitFor();
  const place = await page.getByText(/待支付$|待确认$/).allInnerTexts();
  await page.getByRole('button', { name: '待处理' }).nth(place.indexOf('到货周待确认')).tap();
  await shows('申请提前到货周');
  const refusal = { json: { code: 500 } };
  await page.route(/updateConsultLog/, route => route.fulfill(refusal), { times: 1 });
  await button('不同意').tap();
  await shows('操作失败');
  // On a slow line the other decision comes too late, and what became of this one shows the list.
  standin.faults.add({ on: 'updateConsultLog', delay: 1500, lost: 'answer', instead: 502 });
  await button('同意').tap();
  await button('不同意').tap();
  await shot('messages: one of two decisions');
  await shows(/^操作结果未知/);
  await button('知道了').tap();
  await asked.waitFor({ state: 'detached' });
  assert.equal(standin.sent('updateConsultLog').length, 1);
  assert.equal(standin.world.consultations.find(({ agreed }) => agreed)?.weekName, 'N+1');
});

journey('an announcement shows its pictures and leads on, and counts as read then', async tools => {
  const { page, standin, open, signIn } = tools;
  const { button } = handsOf(tools);
  for (const announcement of standin.world.messages.announcements)
    announcement.content += `<img src="data:," onerror="document.links[0].click()" hidden>
      <script>document.links[0].click()</script>
      <meta http-equiv="refresh" content="0;url=/"><form action="/"><button>提交</button></form>`;
  await signIn();
  await open('/AnnouncementlistNew');
  await page.getByRole('tab', { name: /未读\s*3/ }).waitFor();
  await page.getByRole('button', { name: '查看详情' }).first().tap();
  const body = page.frameLocator('iframe');
  await body.getByText('提交').click();
  await body.getByRole('img').nth(1).click();
  await page.getByText('2 / 2').waitFor();
  await button('关闭').tap();
  await body.getByText('查看详情').click();
  await page.waitForURL('**/PublicWebview*');
  await button('返回').tap();
  await button('返回').tap();
  await page.getByRole('tab', { name: /未读\s*2/ }).waitFor();
});

/** Messages without a page: to read only, done elsewhere, or about a person to call. */
const leadsNowhere = ({ targetUrl, orderCode }: Message) =>
  /^(none|financialToDo|contractToDo)$/.test(targetUrl) || /^(dmp|crm)@/.test(orderCode);

journey('every kind of to-do and notification leads to a page that shows it', async tools => {
  const { page, standin, open, signIn } = tools;
  await page.context().setGeolocation({ latitude: 36.1, longitude: 120.4 });
  await page.context().grantPermissions(['geolocation']);
  await signIn();
  await open();
  const calm = calmOf(page, 150);
  const faults: string[] = [];
  const { todos, notices } = boxOf(standin.world, accountNamed(standin.world, 'demo'));
  for (const [list, box] of [
    ['ToDoList', todos],
    ['NotificationList', notices],
  ] as const) {
    const waiting = box.filter(one => !one.done && !leadsNowhere(one)).reverse();
    const kinds = new Map(waiting.map(one => [`${one.targetUrl} ${one.sourceUrl}`, one]));
    assert(kinds.size > 8);
    for (const [kind, { group, title2, type2, content }] of kinds) {
      await openRoute(page, list, { code: group, title: title2, type: type2, isRead: false });
      const parts = page.locator('div', { hasText: content, has: page.getByRole('button') });
      // The innermost of them is its card.
      await parts.last().getByRole('button').first().tap();
      await page.waitForURL(({ pathname }) => !pathname.endsWith(list));
      const complaint = await faultOnPage(page, calm);
      if (complaint) faults.push(`${kind} ${complaint}`);
    }
  }
  assert.deepEqual(faults, []);
});
