import { momentOf } from '../../../ComponentLibrary';

type Moment = string | number;

/** An online merchant's application, as its back end keeps it. */
export interface Application {
  intentionCustDto?: {
    id?: string | number;
    createdDate?: Moment;
    /** "release" or "reject" once headquarters has decided. */
    flowStatusCode?: string;
    checkTime?: Moment;
    authorTime?: Moment;
    /** Where the letter of authority lies. */
    authorization?: string;
    companyFullName?: string;
    mdmCode?: string;
    channelShopName?: string;
    shopFullName?: string;
    contactName?: string;
    contactPhone?: string;
    taxCode?: string;
    spartCode?: string;
    custInfoDto?: { regNumber?: string; companyOrgType?: string; address?: string };
    provinceText?: string;
    cityText?: string;
    countyText?: string;
    townsText?: string;
    detailedAddress?: string;
    applyReason?: string;
  };
  intentionCust?: {
    fullName?: string;
    telephone?: string;
    allCertAttach?: { attachPath?: string };
    secondLabelText?: string;
    thirdLabelText?: string;
    legalPerson?: string;
    bankName?: string;
    bankAccount?: string;
  };
  /** The shop that was asked for once the merchant was authorised. */
  onlineShopDto?: {
    createdDate?: Moment;
    checkFinishTime?: Moment;
    checkStatus?: string;
    channelShopId?: string;
    applyReason?: string;
  };
}

export interface Step {
  name: string;
  /** Empty until it is reached. */
  date: string;
  isRejected?: boolean;
}

/** How far an application is. */
export function stepsOf({ intentionCustDto = {}, onlineShopDto = {} }: Application): Step[] {
  const { createdDate, flowStatusCode = '', checkTime, authorTime } = intentionCustDto;
  const decided = ['release', 'reject'].includes(flowStatusCode);
  return [
    { name: '入驻申请提交', date: momentOf(createdDate) },
    {
      name: '总部审批',
      date: decided ? momentOf(checkTime) : '',
      isRejected: flowStatusCode === 'reject',
    },
    { name: '授权书审核', date: momentOf(authorTime) },
    { name: '生成授权书', date: momentOf(authorTime) },
    { name: '创建店铺', date: momentOf(onlineShopDto.createdDate) },
    {
      name: '店铺审核',
      date: momentOf(onlineShopDto.checkFinishTime),
      isRejected: onlineShopDto.checkStatus === 'reject',
    },
  ];
}

/** The letter is there, and no shop was asked for yet. */
export const mayOpenShop = ({ intentionCustDto, onlineShopDto = {} }: Application) =>
  !!intentionCustDto?.authorTime && !onlineShopDto.createdDate && !onlineShopDto.checkFinishTime;
