/**
 * What merchants of the online mall agree to. The headings stand as they are; the wording below them
 * is a draft, until the maker hands in its own.
 */
export const agreement = {
  name: '澜岳线上专卖店商家入驻协议',
  validFrom: '2024年06月07日',
  summary:
    '您对协议条款有不清楚的地方，请咨询澜岳在线客服。如您不同意本协议的任何内容，或无法按照澜岳的解释履行，请不要进行后续操作。',
  articles: [
    [
      '第一条 协议目的',
      '为维护澜岳线上专卖店商家的经营秩序，明确澜岳与商家的权利和义务，保障双方及消费者的合法权益，特制定本协议。',
    ],
    [
      '第二条 协议主体',
      '本协议由澜岳的贸易公司（以下简称“澜岳”）与申请成为澜岳线上专卖店的商家共同订立。',
    ],
    [
      '第三条 协议生效及适用范围',
      '3.1 商家在入驻页面确认本协议，即表示接受本协议的全部内容；本协议自澜岳审核通过商家的入驻申请之日起生效。',
      '3.2 本协议有效期内，商家按照本协议在平台上开展经营活动。',
    ],
    ['第四条 线上专卖店的入驻条件及审核流程'],
  ],
};
