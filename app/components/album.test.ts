import { Toast } from '../core/kit';
import { confirm } from '../core/popups/dialogs';
import { newWindow } from '../platform/newWindow';
import { saveImageToAlbum } from './album';

jest.mock('../core/kit', () => ({ Toast: { success: jest.fn() } }));
jest.mock('../core/popups/dialogs', () => ({ confirm: jest.fn(async () => true) }));
jest.mock('../platform/newWindow', () => ({ newWindow: jest.fn(async () => {}) }));
jest.mock('../platform/transfer', () => ({ download: async (address: string) => address }));
jest.mock('./permission', () => ({ allow: async () => true }));

test("saveImageToAlbum: opens the picture in a new window if it can't be downloaded", async () => {
  expect(await saveImageToAlbum('https://elsewhere.test/a.png')).toBe(false);
  expect(confirm).toHaveBeenCalledTimes(1);
  expect(newWindow).toHaveBeenCalledWith('https://elsewhere.test/a.png');
  expect(Toast.success).not.toHaveBeenCalled();
});
