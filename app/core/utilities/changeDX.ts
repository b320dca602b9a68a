const numerals = '零壹贰叁肆伍陆柒捌玖';
const units = ['', '拾', '佰', '仟'];
const groups = ['元', '万', '亿'];

/** Four digits with their units, less the zeros at their end. */
const groupText = (digits: string) =>
  [...digits]
    .map((digit, place) => numerals[Number(digit)] + (units[digits.length - 1 - place] ?? ''))
    .join('')
    .replace(/(零.)*零$/, '') || '零';

/** An amount below 10^12 in the capital numerals of Chinese bills. */
export function changeDX(amount: number): string {
  // The decimal digits as people write them: 2.01 has a cent, whatever its binary fraction is.
  const [whole = '', cents = ''] = Math.abs(amount).toFixed(6).split('.');
  const part = ['角', '分']
    .map((unit, place) => (cents[place] === '0' ? '' : numerals[Number(cents[place])] + unit))
    .join('');

  let text = part || '整';
  for (const [place, name] of groups.entries()) {
    const end = whole.length - 4 * place;
    if (end <= 0 || whole === '0') break;
    text = groupText(whole.slice(Math.max(end - 4, 0), end)) + name + text;
  }
  text = text
    .replace(/(零.)*零元/, '元')
    .replace(/(零.)+/g, '零')
    .replace(/^整$/, '零元整');
  return (amount < 0 ? '欠' : '') + text;
}
