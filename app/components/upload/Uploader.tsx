import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AtomicStyles as s } from '../../core/AtomicStyles';
import { rowKeys } from '../../core/frames/rowKeys';
import { NavigationService } from '../../core/NavigationService';
import { choose } from '../../core/popups/dialogs';
import { camera, type PickedFile, type PickOptions } from '../../platform/camera';
import type { PermissionName } from '../../platform/permissions';
import { allow } from '../permission';
import { AddTile, UploadTile } from './UploadTile';
import { type FileStore, type UploadItem, useUploads } from './useUploads';

export interface UploaderProps {
  /** Default: 1. */
  maxLength?: number;
  /** The form's list. The uploader takes it over whenever its content changes. */
  paths?: UploadItem[];
  /** Called with the whole list after every upload and every removal. */
  onChange?: (items: UploadItem[]) => void;
  /** False or 0 only shows the pictures. */
  editable?: boolean | string | number;
}

export interface UploaderKind<Props> {
  store: (props: Props) => FileStore;
  /** Default: the user chooses between both. */
  from?: 'camera' | 'album';
  pickOptions?: PickOptions;
  /** The reason for requesting the camera. It isn't shown if the permissions in `checks` are granted. */
  why?: string;
  checks?: PermissionName[];
  /** Shows a message after every refusal of the camera, not only if it is blocked. */
  showsRefusal?: boolean;
  /** More files can be added while others are being uploaded. */
  background?: boolean;
  label?: (stored: number, freeSlots: number) => string;
  address?: (item: UploadItem) => string | undefined;
  video?: (item: UploadItem) => boolean;
  onOpen?: (props: Props, items: UploadItem[], index: number) => void;
  onBusy?: (props: Props, busy: boolean) => void;
  /** Makes the uploader read-only, like `editable`. */
  readOnly?: (props: Props) => boolean;
  /** Starts with an empty list and ignores `paths`. */
  ownList?: boolean;
  /** Used instead of `maxLength`. */
  limit?: number;
  /** Custom content: of a stored picture, of the tile that adds one, and after that tile. */
  picture?: (props: Props, address?: string) => ReactNode;
  add?: (props: Props) => ReactNode;
  after?: (props: Props) => ReactNode;
}

const isLocked = ({ editable }: UploaderProps) => editable === false || editable === 0;

const addLabel = (storedCount: number, freeSlots: number) =>
  storedCount ? `可再添加${freeSlots}张` : '上传图片';

async function pick(
  from: 'camera' | 'album' | undefined,
  options: PickOptions | undefined,
  maxCount: number,
): Promise<PickedFile[]> {
  if (from === 'camera') return camera.take(options);
  if (from === 'album') return camera.choose({ ...options, maxCount });
  const source = await choose('请选择', ['拍照', '从相册选择', '取消']);
  if (source === '拍照') return camera.take(options);
  return source === '从相册选择' ? camera.choose(options) : [];
}

/** Creates an uploader: it shows stored pictures, running uploads, and a tile that adds more. */
export const uploader = <Props extends UploaderProps>(kind: UploaderKind<Props>) =>
  function Uploader(props: Props): ReactNode {
    const { label = addLabel, address = item => item.path } = kind;
    const { items, sending, sendPicked, remove } = useUploads({
      paths: kind.ownList ? undefined : props.paths,
      onChange: props.onChange,
      store: kind.store(props),
      onBusy: busy => kind.onBusy?.(props, busy),
    });
    const editable = !isLocked(props) && !kind.readOnly?.(props);
    const count = items.length + sending.length;
    const freeSlots = (kind.limit ?? (props.maxLength || 1)) - count;
    const keys = rowKeys(items, address);

    async function add() {
      const reason = kind.why ?? '读取相机权限，用于拍摄照片，上传图片信息';
      if (!(await allow('CAMERA', reason, kind))) return;
      const { uploads } = await sendPicked(() => pick(kind.from, kind.pickOptions, freeSlots));
      if (!kind.background) await uploads;
    }

    function openHandler(item: UploadItem, index: number) {
      const url = address(item) ?? '';
      if (kind.video?.(item)) return () => NavigationService.navigate('PlayVideo', { url });
      return kind.onOpen && (() => kind.onOpen?.(props, items, index));
    }

    return (
      <View style={[s.udr, s.uWrap]}>
        {items.map((item, index) => (
          <UploadTile
            key={keys[index]}
            address={address(item)}
            video={kind.video?.(item)}
            onPress={openHandler(item, index)}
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
        {freeSlots > 0 && editable && (
          <AddTile label={label(count, freeSlots)} onPress={add}>
            {kind.add?.(props)}
          </AddTile>
        )}
        {kind.after?.(props)}
      </View>
    );
  };
