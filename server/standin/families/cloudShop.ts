import { main, mainOpen, page } from '../kit';
import { webPage } from '../webPage';

/** The partner's cloud shop. On phones it gets the visitor's name from the app. */
const home = `<h3>云店</h3><p id="who">正在营业</p><button hidden onclick="exit()">退出</button>
<script>
  window.getInitDataCallback = ({ nickname, store }) => { who.textContent = nickname + ' ' + (store || ''); };
  if (window.getInitData) getInitData(JSON.stringify({ id: 1 }));
  document.querySelector('button').hidden = !window.exit;
</script>`;

export const cloudShopFamily = [
  ...main({
    'POST /fast/user/custShopInfo/page.nd': ({ world, fields }) =>
      page(
        world.stores.filter(({ customerId }) => `${customerId}` === `${fields.custId}`),
        fields,
      ),
  }),
  ...mainOpen({ 'GET /cloud-shop/mb/home': () => webPage('云店', home) }),
];
