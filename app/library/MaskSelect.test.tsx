import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from '../core/kit';
import { MaskSelect } from './MaskSelect';

const press = (text: string) => fireEvent.press(screen.getByText(text));
const shown = (texts: string[]) => texts.filter(text => screen.queryByText(text));

describe('MaskSelect', () => {
  const names = ['北京', '南京', '上海', ''];
  const list = names.map((name, code) => ({ name, code, disabled: Number(name === '上海') }));
  const callback = jest.fn();
  const onClose = jest.fn();
  const sheet = (props: object) => (
    <MaskSelect
      visible
      list={list}
      callback={callback}
      onClose={onClose}
      name="name"
      code="code"
      {...props}
    />
  );

  test('filters by keyword until it gets another list', () => {
    const { rerender } = render(sheet({ isSearch: 1 }), { wrapper: Provider });
    fireEvent.changeText(screen.getByPlaceholderText('请输入关键字'), '京');
    expect(shown(names.slice(0, 3))).toEqual(['北京', '南京']);
    rerender(sheet({ isSearch: 1, list: [...list] }));
    expect(shown(names.slice(0, 3))).toHaveLength(3);
  });

  test('reports the chosen item and closes, but stays open for a disabled one', () => {
    render(sheet({}), { wrapper: Provider });
    press('上海');
    expect(callback).toHaveBeenCalledWith(list[2]);
    expect(onClose).not.toHaveBeenCalled();
    press('南京');
    expect(callback).toHaveBeenLastCalledWith(list[1]);
    expect(onClose).toHaveBeenCalledTimes(1);
  });
});
