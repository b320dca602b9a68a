export interface AccountRecord {
  account: string;
  /** "main" for a main account, anything else for a sub-account. */
  type?: string;
  jobs?: string[];
  mobile?: string;
  userName?: string;
  email?: string;
  specialShop?: string | number;
  id?: string | number;
  loginSystem?: string;
  marketModels?: string;
}

export interface CustomerRecord {
  id: string | number;
  kdvCode: string;
  parentKdvCode?: string;
  customerCode?: string;
  customerName?: string;
  /** The type of dealer in the classification of the maker. */
  channelId?: string | number;
  /** The region with its four levels. The first three have unusual names. */
  currentTradeCode?: string;
  currentTradeName?: string;
  currentCityCode?: string;
  currentCityName?: string;
  currentAreaCode?: string;
  currentAreaName?: string;
  townCode?: string;
  townName?: string;
}

export interface Organization {
  id: string | number;
  organizationName: string;
}

export interface ServerMenuItem {
  id: string | number;
  level?: string | number;
  sourceName?: string;
  /** The name of a route, with its params as a query. */
  url?: string;
  subMenuList?: ServerMenuItem[];
  /** 0: the section is shown. */
  isShow?: string | number;
  iconUrl?: string;
  menuCode?: string;
}

export interface FrontMessage {
  id: string | number;
  msgCode?: string;
  msgDesc?: string;
  /** The phone number that replaces the placeholder in the text. */
  remark?: string;
}

/** The data of the last manual sign-in without its password. Silent sign-ins send it again. */
export interface LoginParam {
  userName?: string;
  mobileId?: string;
  onlyBund?: boolean;
  mobileName?: string;
  imgCodeId?: string;
}

export interface UserModelState {
  sessionid: string;
  account?: AccountRecord;
  customer?: CustomerRecord;
  ssoLoginToken: string;
  /** The id of the phone, which the sign-in has computed. */
  unionid: string;
  deviceinfo: string;
  basePartInfo: { id: string | number; name: string; imgUrl?: string }[];
  zyPartInfo: unknown[];
  fxPartInfo: unknown[];
  organizationList: Organization[];
  iosheight: number;
  androidheight: number;
  xsOpenId: string;
  kdvCode: string;
  parentKdvCode: string;
  masterSecret: string;
  sign: string;
  appversion: string;
  lastdata: unknown[];
  controlMenu: { list?: ServerMenuItem[] } | '';
  msgList: { list?: FrontMessage[] } | '' | [];
  /** The initial value is an empty list, which counts as present. */
  LoginParam?: LoginParam | [];
  LoginTime?: number;
  isAgentOperator: string;
  showExclusiveCore: string;
  showOperatorCore: string;
  clientId: string;
  /** While true, a clicked notification waits for the home tab instead of being opened. */
  firstNotification: boolean;
  isInitGetui: boolean;
  templatePosterInfo: unknown;
  yearScanResult: unknown;
  cartNum: number;
  shopAccessToken: string;
  shopIsLogin: boolean;
  shopMsid: string;
  shopUserId?: string | number;
  /** The shop that the fields above belong to. */
  shopKdvId: string;
  mobileId?: string;
  imgCodeId?: string;
  /** "1" buys from distributors only, "2" from the maker only. */
  userType?: string;
}
