import { terminalPathsOpen } from '../kit';

const rows = [
  ['门店巡检', '海岚电器香港中路店', '今天到期'],
  ['陈列整改', '惠民电器胶州店', '剩余2天'],
  ['新品出样', '顺达家电莱西店', '剩余5天'],
];

/** The terminal system's web app: a list of tasks, which the app opens. */
const taskPage = `<!doctype html><html lang="zh-CN"><meta charset="utf-8">
<meta name="viewport" content="width=device-width,initial-scale=1">
<style>
  body{margin:0;padding:12px;background:#F5F6F8;font:14px system-ui,sans-serif;color:#262626}
  h1{margin:4px 0 12px;font-size:17px}
  button{display:block;width:100%;margin:0 0 10px;padding:14px 12px;border:0;border-radius:10px;background:#fff;text-align:left;font:inherit}
  b{display:block;margin-bottom:4px;font-size:15px}span{color:#86909C}i{float:right;color:#FF7D00;font-style:normal}
</style>
<h1></h1>${rows.map(([task, store, due]) => `<button><i>${due}</i><b>${task}</b><span>${store}</span></button>`).join('')}
<script>
  const name = new URLSearchParams(location.hash.split('?')[1]).get('position') === 'GRIDMANAGER' ? '网格任务' : '下沉任务';
  document.querySelector('h1').textContent = name;
  const app = window.ReactNativeWebView || { postMessage: text => parent.postMessage(text, '*') };
  document.querySelectorAll('button').forEach((button, index) => {
    button.onclick = () => app.postMessage(JSON.stringify(location.href.split('#')[0] + '#/pages/task?id=' + (index + 1)));
  });
</script></html>`;

/** The pages of the web app that need a session, by their paths. */
const pageNames = {
  addUser: '潜在用户',
  fourUserIndex: '四类用户',
  correctionError: '门店信息纠错',
};

const sessionPage = `<!doctype html><html lang="zh-CN"><meta charset="utf-8">
<meta name="viewport" content="width=device-width,initial-scale=1">
<body style="margin:0;padding:48px 16px;font:15px system-ui,sans-serif;color:#262626">
<script>
  const [, path, query] = /#\\/(\\w+)\\?(.*)/.exec(location.hash) || [];
  const params = new URLSearchParams(query);
  const name = ${JSON.stringify(pageNames)}[path];
  const about = params.get('mydata') || params.get('storeCode') || '';
  document.body.append(params.get('JSESSIONID') && name ? name + ' ' + about : '请重新登录');
</script></html>`;

const html = (page: string) =>
  new Response(page, { headers: { 'content-type': 'text/html; charset=utf-8' } });

export const terminalSiteFamily = terminalPathsOpen({
  'GET /': () => html(sessionPage),
  'GET /h5/': () => html(taskPage),
});
