import { mainOpen } from '../kit';

const page = (title: string) => `<!doctype html><html lang="zh-CN"><meta charset="utf-8">
<meta name="viewport" content="width=device-width,initial-scale=1"><title>${title}</title>
<style>body{margin:0;padding:16px;font:15px system-ui,sans-serif;color:#262626}div{display:flex;height:22px;margin:10px 0;background:#F2F3F5;border-radius:4px}div b{background:#00AAA6;border-radius:4px}</style>
<h1 style="font-size:18px">${title}</h1>
${['零售', '分销', '进货', '库存'].map((name, index) => `${name}<div><b style="width:${82 - index * 14}%"></b></div>`).join('')}</html>`;

/** The reporting dashboards. The first endpoint returns the address of the page. */
export const dashboardFamily = mainOpen({
  'GET /qbi/api/velmora/qbi/dashboard/view': ({ fields, origin }) =>
    `${origin}/kdvapi/dashboard?of=${encodeURIComponent(fields.shopCode ?? fields.custCode)}`,
  'GET /dashboard': ({ fields, world }) => {
    const store = world.stores.find(({ kdvCode }) => kdvCode === fields.of);
    return new Response(page(store?.name ?? '库存看板'), {
      headers: { 'content-type': 'text/html; charset=utf-8' },
    });
  },
});
