import type { PermissionName } from '../../platform/permissions';

interface Row {
  name: string;
  /** The phone's permission. Rows without one have no status. */
  permission?: PermissionName;
  use: string;
  /** The page that explains it: the text of the link, the title, and the path on the portal. */
  link: string;
  title: string;
  url: string;
}

export const privacyRows: Row[] = [
  {
    name: '地理位置定位',
    permission: 'LOCATION_WHEN_IN_USE',
    use: '根据您的位置查询门店、巡店打卡',
    link: '《位置信息》',
    title: '位置信息使用',
    url: 'positionInformation',
  },
  {
    name: '访问相机',
    permission: 'CAMERA',
    use: '实现您扫码、拍摄门头、样机、展台',
    link: '《访问相机》',
    title: '访问相机使用',
    url: 'accessCamera',
  },
  {
    name: '访问相册',
    permission: 'PHOTO_LIBRARY',
    use: '实现您图片或视频的取用与上传',
    link: '《访问相册》',
    title: '访问相册使用',
    url: 'accessingPhotoAlbums',
  },
  {
    name: '电话信息',
    use: '实现您的身份验证',
    link: '《电话权限》',
    title: '电话权限使用',
    url: 'telephonePermissions',
  },
];
