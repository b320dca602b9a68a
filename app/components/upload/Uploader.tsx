import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { NavigationService } from '../../core/NavigationService';
import { choose } from '../../core/popups/dialogs';
import { camera, type PickedFile, type PickOptions } from '../../platform/camera';
import type { PermissionName } from '../../platform/permissions';
import { allow } from '../permission';
import { AddTile, UploadTile } from './UploadTile';
import { type FileStore, type UploadItem, useUploads } from './useUploads';

export interface UploaderProps {
  /** One without it. */
  maxLength?: number;
  /** The list to show, whenever the form has another one. */
  paths?: UploadItem[];
  /** The whole list, after every upload and every removal. */
  onChange?: (items: UploadItem[]) => void;
  /** False or 0: the pictures are only shown. */
  editable?: boolean | string | number;
}

/** What tells one uploader from the others. */
export interface UploaderKind<Props> {
  store: (props: Props) => FileStore;
  /** The user chooses between camera and album unless it says which. */
  from?: 'camera' | 'album';
  wishes?: PickOptions;
  /** Why the app asks for the camera, and what else must be granted to spare the reason. */
  why?: string;
  checks?: PermissionName[];
  /** Tells every refusal of the camera, not only the lasting one. */
  tells?: boolean;
  /** The add tile is free again while files are still on their way. */
  background?: boolean;
  label?: (stored: number, left: number) => string;
  address?: (item: UploadItem) => string | undefined;
  video?: (item: UploadItem) => boolean;
  onOpen?: (props: Props, items: UploadItem[], index: number) => void;
  onBusy?: (props: Props, busy: boolean) => void;
  /** Besides what its form says. */
  readOnly?: (props: Props) => boolean;
  /** Begins empty and keeps its own list, whatever `paths` holds. */
  ownList?: boolean;
  /** In place of `maxLength`. */
  limit?: number;
  /** A stored picture, the add tile's content, and what follows it, where the kind has its own. */
  picture?: (props: Props, address?: string) => ReactNode;
  add?: (props: Props) => ReactNode;
  after?: (props: Props) => ReactNode;
}

const locked = ({ editable }: UploaderProps) => editable === false || editable === 0;

const countdown = (stored: number, left: number) => (stored ? `可再添加${left}张` : '上传图片');

async function pick(
  from: 'camera' | 'album' | undefined,
  wishes: PickOptions | undefined,
  room: number,
): Promise<PickedFile[]> {
  if (from === 'camera') return camera.take(wishes);
  if (from === 'album') return camera.choose({ ...wishes, maxCount: room });
  const way = await choose('请选择', ['拍照', '从相册选择', '取消']);
  if (way === '拍照') return camera.take(wishes);
  return way === '从相册选择' ? camera.choose(wishes) : [];
}

/** An uploader of this kind: the pictures, those on their way, and a tile that adds more. */
export const uploader = <Props extends UploaderProps>(kind: UploaderKind<Props>) =>
  function Uploader(props: Props): ReactNode {
    const { label = countdown, address = item => item.path } = kind;
    const { items, sending, sendAll, remove } = useUploads({
      paths: kind.ownList ? undefined : props.paths,
      onChange: props.onChange,
      store: kind.store(props),
      onBusy: busy => kind.onBusy?.(props, busy),
    });
    const editable = !locked(props) && !kind.readOnly?.(props);
    const taken = items.length + sending.length;
    const left = (kind.limit ?? (props.maxLength || 1)) - taken;

    async function add() {
      const why = kind.why ?? '读取相机权限，用于拍摄照片，上传图片信息';
      if (!(await allow('CAMERA', why, kind))) return;
      const sent = sendAll(await pick(kind.from, kind.wishes, left));
      if (!kind.background) await sent;
    }

    function opening(item: UploadItem, index: number) {
      const url = address(item) ?? '';
      if (kind.video?.(item)) return () => NavigationService.navigate('PlayVideo', { url });
      return kind.onOpen && (() => kind.onOpen?.(props, items, index));
    }

    return (
      <View style={[s.udr, s.uWrap]}>
        {items.map((item, index) => (
          <UploadTile
            key={index}
            address={address(item)}
            video={kind.video?.(item)}
            onPress={opening(item, index)}
            onRemove={editable ? () => remove(index) : undefined}
          >
            {kind.picture?.(props, address(item))}
          </UploadTile>
        ))}
        {sending.map(({ key, file, share, stop }) => (
          <UploadTile
            key={`sending${key}`}
            address={file.uri}
            video={file.type.startsWith('video/')}
            share={share}
            onRemove={stop}
          />
        ))}
        {left > 0 && editable && (
          <AddTile label={label(taken, left)} onPress={add}>
            {kind.add?.(props)}
          </AddTile>
        )}
        {kind.after?.(props)}
      </View>
    );
  };
