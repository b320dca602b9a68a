import { main, mainOpen } from '../kit';
import { manualMenus } from '../world/manuals';
import { portalPages } from '../world/portalPages';

const site = (manuals: object[]) => `<!doctype html><meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<style>body{margin:16px;font:15px/1.7 sans-serif;color:#262626}h1{font-size:18px}img{width:100%}</style>
<h1></h1><main></main>
<script>
const manuals = ${JSON.stringify(manuals).replace(/</g, '\\u003c')};
const steps = ['第一步：进入对应菜单。', '第二步：按页面提示填写信息并核对。', '第三步：点击提交，等待处理结果。'];
const [name, query] = location.hash.slice(2).split('?');
const params = new URLSearchParams(query);
if (params.has('questionId')) location.replace('../questionnaire/' + params.get('questionId') + '?' + query);
// The address isn't encoded, so it can't be read as a parameter.
const picture = location.hash.split('?img=')[1];
const id = params.get('manualId');
const manual = { title: manuals.find(manual => manual.id == id)?.title ?? '使用说明', paragraphs: steps };
const { title, paragraphs } = picture ? { title: '', paragraphs: [] } : ${JSON.stringify(portalPages)}[name] ?? manual;
document.querySelector('h1').textContent = title;
for (const text of paragraphs) document.querySelector('main').appendChild(document.createElement('p')).textContent = text;
if (picture) document.querySelector('main').appendChild(new Image()).src = picture;
if (id) fetch('../billboard/getManualDetail.nd?manualId=' + id, { method: 'POST', mode: 'no-cors' });
</script>`;

export const manualFamily = [
  ...main({
    'GET /billboard/getManualMenuList.nd': () => ({ data: manualMenus }),
    'POST /billboard/getManualList.nd': ({ world, fields }) => ({
      data: world.manuals.filter(
        ({ title, menu }) =>
          title.includes(fields.title ?? '') && (!fields.menuCode || menu === fields.menuCode),
      ),
    }),
  }),
  ...mainOpen({
    'POST /billboard/getManualDetail.nd': ({ world, fields }) => {
      const manual = world.manuals.find(({ id }) => `${id}` === fields.manualId);
      if (manual) manual.read = 1;
      return { data: manual };
    },
    'GET /portal/': ({ world }) =>
      new Response(site(world.manuals), { headers: { 'content-type': 'text/html' } }),
  }),
];
