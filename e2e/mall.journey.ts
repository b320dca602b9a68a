import assert from 'node:assert/strict';
import { journey } from './journey';

const picture = '/shophost/picture.svg';

/** Whom a shop's money goes to. */
const stated = {
  invoiceInfoMap: {
    ...{ fullName: '山东宏远家电代理有限公司', taxCode: '91370203MA3CHONG01' },
    ...{ businessLicenseUrl: picture, basicAccountOpeningCertificate: picture },
    ...{ invoiceUrl: picture, taxType: '一般纳税人' },
    ...{ address: '青岛市延吉路98号', telephone: '0532-88886666', bankId: '青岛银行崂山支行' },
    ...{ bankAccount: '6200370203000011', accountHolder: '山东宏远家电代理有限公司' },
    ...{ province: '山东省', provinceId: '37', city: '青岛市', cityId: '3702' },
    ...{ receiverName: '孙宏远', receiverMobile: '13800000010', receiverDetail: '延吉路98号' },
    ...{ receiverProvince: '山东省', receiverProvinceId: '37' },
    ...{ receiverCity: '青岛市', receiverCityId: '3702' },
    ...{ receiverRegion: '市南区', receiverRegionId: '370202' },
    basicAccountOpeningCertificateStartTime: '20120305',
  },
  cpcnInfoMap: {
    ...{ legalPersonName: '孙宏远', legalCredentialNumber: '37020319800229001X' },
    ...{ legalCredentialImageA: picture, legalCredentialImageB: picture },
    ...{ licenceIssDate: '20200301', licenceExpiryDate: '20300301' },
  },
};

journey('a dealer opens a second shop, and goes on with the money of the first', async tools => {
  const { page, standin, open, signIn, shot } = tools;
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last();
  const [first, second] = [700201, 700202].map(id =>
    standin.world.mall.shops.find(({ storeId }) => storeId === id),
  );
  assert.ok(first && second);
  // What was stated for it has come back once: nothing is missing any more.
  second.payee = { stated, at: '2026-01-05 10:00:00' };

  await signIn('agent');
  await open();
  await page.getByRole('tab', { name: '我的' }).tap();
  await page.getByText('O2O中心', { exact: true }).tap();
  await page.getByLabel('门店名称/商城账号/手机号').fill('青岛展厅');
  await page.getByText('宏远家电青岛展厅').last().tap();
  await button('立即登录').tap();
  await page
    .getByText(/^[1-9][\d,]*\.\d\d$/)
    .first()
    .waitFor();
  await shot('mall: centre');

  await button('宏远家电青岛展厅').tap();
  await page.getByText('李哥庄澜岳生活馆-S700202').tap();
  await button('我已同意协议').tap();
  await button('确认提交').tap();
  await button('确定').tap();
  await button('余额提现').tap();
  assert.equal(second.state, 'reviewed');

  const mall = page.frameLocator('iframe');
  await mall.getByText('宏远家电青岛展厅').waitFor();
  await mall.getByText('全部提现').click();
  await mall.getByText('提现申请已提交').waitFor();
  await button('返回岚隼').tap();
  await page.getByText('0.00', { exact: true }).first().waitFor();
  assert.ok(first.withdrawn > 0);
  assert.equal(second.withdrawn, 0);
});
