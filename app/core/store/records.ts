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
  /** The kind of dealer, as the maker sorts them. */
  channelId?: string | number;
  /** Where it is: the four region levels, the first three by names of their own. */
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
  /** A route name, with the route's params as a query behind it. */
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

/** What the last sign-in by hand sent, less the password: the silent sign-in repeats it. */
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
  /** The device's identity, as the sign-in computed it. */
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
  /** The empty list of a new session counts as given. */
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
