import { render } from '@testing-library/react-native';
import { Image } from 'react-native';
import { settings } from '../../core/settings';
import { MallPicture } from './MallPicture';

test.each([
  ['https://pictures.mall.test/a.jpg', { Cookie: 'msid=m1' }],
  ['http://pictures.mall.test/a.jpg', undefined],
  ['https://elsewhere.test/pictures.mall.test/a.jpg', undefined],
  ['https://pictures.mall.test@elsewhere.test/a.jpg', undefined],
  ['https://pictures.mall.test.elsewhere.test/a.jpg', undefined],
])('MallPicture: loads %s with headers %p', (address, headers) => {
  settings.mallHosts = ['pictures.mall.test'];
  const { UNSAFE_getByType } = render(<MallPicture address={address} msid="m1" />);
  expect(UNSAFE_getByType(Image).props.source).toEqual({ uri: address, headers });
});
