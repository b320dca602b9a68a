/** Letters and digits, with single separators between them. */
const WORDS = '[A-Za-z0-9]+(?:[_|.][A-Za-z0-9]+)*';
const EMAIL = new RegExp(`^${WORDS}@${WORDS}\\.[A-Za-z]{2,3}$`);

/** Accepts an empty address, because forms check separately whether it is required. */
export const checkEmail = (text?: string) => !text || EMAIL.test(text);

/** A mobile number of mainland China. */
export const checkPhone = (text?: string) => /^1\d{10}$/.test(text ?? '');

/** Despite its name: whether a text contains only letters, digits, underscores and white space. */
export const isEmpty = (text?: string) => !!text && /^\w*$/.test(text.replace(/\s/g, ''));

/** A taxpayer identification number. */
export const valiTax = (text?: string) =>
  /^(?:[A-Za-z0-9]{15}|[A-Za-z0-9]{18}|[A-Za-z0-9]{20})$/.test(text ?? '');

/** Returns an empty text if the login password is allowed, and otherwise the message for users. */
export const passwordValidate = (password = '') =>
  /^.{8,20}$/.test(password) ? '' : '密码至少8位，不能超过20位';

/** The same for the pay password. */
export const passwordValidate2 = (password = '') => (/^.{7,}$/.test(password) ? '' : '密码至少7位');

export const isAssetTypeAnImage = (path = '') =>
  /\.(?:jpeg|JPEG|jpg|JPG|gif|GIF|png|PNG|svg|SVG)/.test(path);
