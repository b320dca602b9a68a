const numerals = '零壹贰叁肆伍陆柒捌玖';
const units = ['', '拾', '佰', '仟'];
const groups = ['元', '万', '亿'];

/** Up to four digits with their units, without trailing zeros. */
const groupText = (digits: string) =>
  [...digits]
    .map((digit, index) => numerals[Number(digit)] + (units[digits.length - 1 - index] ?? ''))
    .join('')
    .replace(/(零.)*零$/, '') || '零';

/** An amount below 10^12 in the Chinese numerals for bills. */
export function changeDX(amount: number): string {
  // Uses decimal digits: 2.01 has one cent, whatever its binary value is.
  const [integer = '', cents = ''] = Math.abs(amount).toFixed(6).split('.');
  const part = ['角', '分']
    .map((unit, index) => (cents[index] === '0' ? '' : numerals[Number(cents[index])] + unit))
    .join('');

  let text = part || '整';
  for (const [index, name] of groups.entries()) {
    const end = integer.length - 4 * index;
    if (end <= 0 || integer === '0') break;
    text = groupText(integer.slice(Math.max(end - 4, 0), end)) + name + text;
  }
  text = text
    .replace(/(零.)*零元/, '元')
    .replace(/(零.)+/g, '零')
    .replace(/^整$/, '零元整');
  return (amount < 0 ? '欠' : '') + text;
}
