/*
 * Handles merchants who want to become dealers, from the text message code through the application
 * to its progress page and letter of authority. There are two ways in: the `IntentionCust` routes
 * save offline applications and draw a registration form, while the `.api` routes save online
 * ones, which can be followed by a shop application. Both ways send codes with the purpose `apply`
 * and check them with `isValidCode`. Checking a code and saving an application are separate
 * requests, and the saving handlers here don't check the code again.
 */
import { type Context, main, mainOpen, refuse } from '../kit';
import { pdf } from '../pdf';
import { picture, svg } from '../picture';
import type { World } from '../world';
import {
  applicationOf,
  applyForShop,
  applyOffline,
  applyOnline,
  companies,
  companyOf,
  findDuplicate,
  platforms,
  progressOf,
} from '../world/applications';
import { townNames } from '../world/regions';
import { sendSms } from './signIn';
import { fileAt } from './uploads';

/** Codes stay valid, because an applicant's first attempt may fail. */
const isValidCode = ({ smsCodes }: World, phone: unknown, code: unknown) =>
  smsCodes.some(sms => sms.phone === phone && sms.purpose === 'apply' && sms.code === code);

/**
 * Reduces a record to the two fields of a choice, so its other fields, such as the `kinds` of a
 * platform, aren't sent along.
 */
const toOption = ({ code, name }: { code: string; name: string }) => ({ code, name });

/** An application with the field names of its progress page. */
function progressRecord({ world, origin, fields }: Pick<Context, 'world' | 'origin' | 'fields'>) {
  // Progress isn't read from a stored status: `progressOf` derives it from the application, and
  // the fields below follow from which of its times are set.
  const application = applicationOf(world, fields.custInfoCheckId);
  const { id, sent, created, shop } = application;
  // Without `checked` the flow is 'active'; with it, `refused` decides between 'reject' and
  // 'release'. The letter, the `mdmCode` and the shop name stay empty until `authorised` is set.
  // The shop part works the same way with `finished` and `turnedDown`.
  const progress = progressOf(world, application);
  const company = companyOf(application);
  // Codes are compared as strings, because the form may send an id as a number. An unknown code
  // just leaves the label texts undefined.
  const platform = platforms.find(({ code }) => code === `${sent.secondLabelId}`);
  const town = townNames(sent.townId);
  // The application holds the code of the product family, but the page receives its name under the
  // same key, `spartCode`.
  const category = world.materialGroups.find(({ code }) => code === sent.spartCode);
  return {
    intentionCustDto: {
      id,
      createdDate: created,
      checkTime: progress.checked,
      authorTime: progress.authorised,
      flowStatusCode: progress.checked ? (progress.refused ? 'reject' : 'release') : 'active',
      authorization: progress.authorised && `${origin}/kdvapi/distributor/letter/${id}`,
      companyFullName: sent.customerFullName,
      mdmCode: progress.authorised && `M${id}`,
      channelShopName:
        progress.authorised && (sent.shopFullName || `${sent.customerFullName}澜岳专卖店`),
      shopFullName: sent.shopFullName,
      spartCode: category?.name,
      contactName: sent.contactName,
      contactPhone: sent.contactPhone,
      taxCode: sent.unifiedSocialCreditCode,
      custInfoDto: company,
      provinceText: town.province,
      cityText: town.city,
      countyText: town.county,
      townsText: town.town,
      detailedAddress: sent.detailedAddress,
      applyReason: sent.applyReason,
    },
    intentionCust: {
      fullName: sent.customerFullName,
      telephone: sent.telephone,
      allCertAttach: sent.threeInOneAttachment && {
        attachPath: fileAt(origin, sent.threeInOneAttachment.id),
      },
      secondLabelText: platform?.name,
      thirdLabelText: platform?.kinds.find(({ code }) => code === `${sent.thirdLabelId}`)?.name,
      legalPerson: sent.legalPerson,
      bankName: sent.bankName,
      bankAccount: sent.bankAccount,
    },
    onlineShopDto: shop && {
      createdDate: shop.created,
      checkFinishTime: progress.finished,
      checkStatus: progress.finished && (progress.turnedDown ? 'reject' : 'release'),
      channelShopId: shop.sent.channelShopId,
      applyReason: shop.sent.applyReason,
    },
  };
}

/** The form that merchants can download after applying. */
function registrationForm(world: World, id: string) {
  // Searches the offline applications alone, so the id of an online application is refused.
  const application = world.applications.offline.find(
    offlineApplication => `${offlineApplication.id}` === id,
  );
  const { sent, created } = application ?? refuse('申请不存在');
  // Each part between commas describes one product family, with its fields separated by hyphens.
  // For example, '冰箱-1-17452-80' becomes the label '冰箱' with the value '直营，预计年销售 80 万元'. The
  // second field is skipped. A name that contains a comma or hyphen would shift the fields.
  const lines = `${sent.r_custinfoDetails}`.split(',').map(line => {
    const [name, , model = '', money] = line.split('-');
    const kinds: Record<string, string> = { 17451: '代理', 17452: '直营', 17453: '分销' };
    return [name, `${kinds[model]}，预计年销售 ${money} 万元`];
  });
  // Each entry becomes one printed line, and the number of entries also sets the height of the
  // picture.
  const rows = [
    ['申请编号', id],
    ['公司名称', sent.r_companyFullName],
    ['联系人', `${sent.r_contactName} ${sent.r_contactPhone}`],
    ['申请时间', created],
    ...lines,
  ];
  // Removes the characters that start tags and entities, because the values are put into SVG text
  // and one '<' or '&' from the form could make the drawing invalid.
  const plain = (text: unknown) => `${text}`.replace(/[<>&]/g, '');
  // Rows are 56 units apart, starting at 250, below the title bar, which ends at 160. Labels begin
  // at 60 and values at 220.
  const textLines = rows.map(
    ([label, value], index) =>
      `<text x="60" y="${250 + index * 56}" fill="#86909c">${plain(label)}</text>` +
      `<text x="220" y="${250 + index * 56}" fill="#262626">${plain(value)}</text>`,
  );
  const title =
    '<rect width="750" height="160" fill="#00aaa6"/><text x="375" y="98" text-anchor="middle" font-size="40" fill="#fff">意向商家登记表</text>';
  // The height grows with the rows: four fixed rows and two families make 320 + 6 × 56 = 656,
  // while the last line of text stands at 250 + 5 × 56 = 530.
  return picture(
    svg(
      750,
      320 + rows.length * 56,
      '#fff',
      `<g font-family="sans-serif" font-size="26">${title}${textLines.join('')}</g>`,
    ),
  );
}

/** Applications of merchants without an account. */
export const applicationFamily = [
  ...mainOpen({
    'GET /IntentionCust/callTYC.nd': ({ fields }) => ({
      result: {
        items: companies
          .filter(({ fullName }) => fullName.includes(fields.word))
          .map(({ creditCode: id, fullName: name }) => ({ id, name })),
      },
    }),
    'POST /IntentionCust/sendSecurityCode.nd': ({ world, fields: { contactPhone } }) => {
      // The purpose has to be 'apply', as `isValidCode` ignores codes that were sent for anything
      // else.
      sendSms(world, contactPhone, contactPhone, 'apply');
      return {};
    },
    'POST /IntentionCust/isRepeatData.nd': ({ world, fields }) =>
      isValidCode(world, fields.contactPhone, fields.securityCode)
        ? findDuplicate(world, fields)
        : 'errorSecurityCode',
    // `data` contains the number of the application, or the reason for a refusal.
    'POST /IntentionCust/saveIntentionCustApply.nd': ({ world, fields }) =>
      findDuplicate(world, { companyFullName: fields.r_companyFullName }) === -1
        ? { code: 'fail', data: '公司重复' }
        : { code: 'success', data: { custId: applyOffline(world, fields).id } },
    'GET /IntentionCust/interestedMerchants.nd': ({ world, fields }) =>
      registrationForm(world, fields.id),
    'GET /distributor/letter/{id}': ({ fields }) => pdf(`Letter of authority ${fields.id}`),
  }),
  ...main({
    'GET /fast/userReport/potentialSpart.api': ({ world }) => ({
      list: world.materialGroups.map(toOption),
    }),
    'GET /distributor/findSubGroupLabelCombobox.api': () => ({ list: platforms.map(toOption) }),
    'GET /distributor/getThirdLabelBySecondLabel.api': ({ fields }) => ({
      list: platforms.find(({ code }) => code === `${fields.secondLabelId}`)?.kinds ?? [],
    }),
    'GET /distributor/getCompanyPeopleByCreditCode.api': ({ fields }) => ({
      data:
        companies.find(({ creditCode }) => creditCode === fields.matchCreditCode) ??
        refuse('未查询到该企业，请核对社会统一信用码'),
    }),
    'POST /shopPermission/sendCaptcha.api': ({ world, fields: { mobilePhoneNumber: phone } }) => {
      // Uses the same purpose as the offline route, so a code sent by either route passes both
      // checks for that phone number.
      sendSms(world, phone, phone, 'apply');
      return {};
    },
    'GET /shopPermission/judgeCaptcha.api': ({ world, fields }) =>
      isValidCode(world, fields.mobilePhoneNumber, fields.captcha) ? {} : refuse('验证码错误'),
    'POST /distributor/flowStartV2.api': ({ world, fields }) => ({
      data: applyOnline(world, fields).id,
    }),
    'GET /distributor/findintentionCustByContactPhone.api': ({ world, fields }) => ({
      data:
        world.applications.online.find(({ sent }) => sent.contactPhone === fields.contactPhone)
          ?.id ?? refuse('未查询到入驻申请'),
    }),
    'GET /distributor/findintentionCustById.api': context => ({ data: progressRecord(context) }),
    'POST /custShop/onlineDistributor/flowStart.api': ({ world, fields }) => {
      applyForShop(world, fields);
      return {};
    },
  }),
];
