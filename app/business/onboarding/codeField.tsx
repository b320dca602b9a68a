import { CodeField } from '../../components/screen/CodeField';
import { check } from '../../components/screen/check';
import type { Field } from '../../components/screen/form/fields';
import { Toast } from '../../core/kit';
import { isMobile } from '../../core/utilities/texts';

interface CodeFieldTexts {
  /** What messages call the phone number. */
  phoneName?: string;
  required?: string;
}

/**
 * A field for the code that is sent by SMS to the phone number in another field, with the button
 * that sends it.
 */
export const codeField = <V extends object>(
  key: keyof V & string,
  phone: keyof V & string,
  send: (phone: string) => Promise<unknown>,
  { phoneName = '联系人手机号', required }: CodeFieldTexts = {},
): Field<V> => ({
  kind: 'custom',
  key,
  label: '短信验证码',
  required: required ?? true,
  draw: (values, set) => (
    <CodeField
      value={`${values[key] ?? ''}`}
      onChange={code => set({ [key]: code } as Partial<V>)}
      placeholder="请输入"
      accessibilityLabel="短信验证码"
      send={async () => {
        const number = `${values[phone] ?? ''}`;
        await check(number, [
          [text => !text, `请输入${phoneName}`],
          [text => !isMobile(text), `${phoneName}格式错误，请重新填写`],
        ]);
        await send(number);
        Toast.success('短信验证码已发送！');
      }}
    />
  ),
});
