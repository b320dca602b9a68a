/*
 * Shows a dealer's annual report as a small web page and supplies its figures. The page's script
 * reads the account id from the hash of its address, fetches `figures` with it and writes the
 * result into the paragraph.
 */
import dayjs from 'dayjs';
import { mainOpen } from '../kit';
import { turnover, wan } from '../world/figures';

/**
 * The script's address `figures` is relative, so the slash at the end of `/annual/` is needed for
 * it to lead to the second route.
 */
export const annualReportFamily = mainOpen({
  // The page reads the account from its own address.
  'GET /annual/': () =>
    new Response(
      `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<style>body{margin:0;padding:40px 24px;font:17px/2 sans-serif;color:#fff;background:#00aaa6;min-height:80vh}b{font-size:26px}</style>
<h1>年度报告</h1><p>正在生成…</p><script>
const id = new URLSearchParams(location.hash.split('?')[1]).get('accountId');
fetch('figures?accountId=' + id).then(answer => answer.json()).then(({ data }) => {
  document.querySelector('p').innerHTML = data
    ? data.year + '年，您共提货<br><b>' + data.bought + '万元</b><br>售出商品<br><b>' + data.sold + '台</b><br>感谢一路同行！'
    : '暂无您的年度报告';
});
</script>`,
      { headers: { 'content-type': 'text/html; charset=utf-8' } },
    ),
  'GET /annual/figures': ({ world, fields }) => {
    // The app shows the page in a frame without an origin.
    const respond = (data?: object) =>
      Response.json({ data }, { headers: { 'access-control-allow-origin': '*' } });
    const account = world.accounts.find(({ id }) => `${id}` === fields.accountId);
    // Without `data` the JSON has no such key, and the page shows its text for a missing report.
    if (!account) return respond();
    // The report covers the previous calendar year: on any day of 2025 this is '2024', used as
    // both ends of the period.
    const year = dayjs().subtract(1, 'year').format('YYYY');
    const { purchases, sales } = turnover(world, account.customerId, { from: year, to: year });
    return respond({ year, bought: wan(purchases.amount), sold: sales.quantity });
  },
});
