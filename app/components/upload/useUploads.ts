import { useContext, useEffect, useRef, useState } from 'react';
import { useCurrent } from '../../core/frames/useCurrent';
import { useOnChange } from '../../core/frames/useOnChange';
import { Toast } from '../../core/kit';
import { lanes } from '../../core/lanes';
import { messageOf } from '../../core/ShownError';
import type { PickedFile } from '../../platform/camera';
import type { UploadControl } from '../../platform/upload';
import { Uploads, useUnderWay } from './uploads';

/** One stored file; each kind of uploader fills the fields that its back end gives. */
export interface UploadItem {
  businessId?: string | number;
  id?: string | number;
  /** What the thumbnail shows: the file on this device or on the server. */
  path?: string;
  url?: string;
  name?: string;
  fileName?: string;
  type?: string;
  fileMapperPath?: string;
  isQualified?: boolean;
  /** Of a file that travels with its form, in Base64. */
  content?: string;
}

/** Brings a file to its back end. Nothing comes back when the user already knows why. */
export type FileStore = (file: PickedFile, way: UploadControl) => Promise<UploadItem | undefined>;

/** A file on its way. */
interface Sending {
  key: number;
  file: PickedFile;
  /** How much of it has left the phone, from 0 to 1. */
  share: number;
  /** The user no longer wants it: whatever becomes of it counts no more. */
  stop: () => void;
}

interface Form {
  paths?: UploadItem[];
  store: FileStore;
  onChange?: (items: UploadItem[]) => void;
  /** Told when the first file leaves, and when none is on its way any more. */
  onBusy?: (busy: boolean) => void;
}

/** An old phone on a bad line sends two pictures at once well, and nine not at all. */
const inLane = lanes(2);

let lastKey = 0;

/** The files of one uploader: those that are stored, and those on their way. */
export function useUploads({ paths, store, onChange, onBusy }: Form) {
  const [items, setItems] = useState(paths ?? []);
  const [sending, setSending] = useState<Sending[]>([]);
  // Answers arrive between two draws: they add to the list as it stands then.
  const now = useRef({ items }).current;
  const form = useCurrent({ onChange, onBusy, sending });
  const page = useContext(Uploads);

  function show(list: UploadItem[]) {
    now.items = list;
    setItems(list);
  }
  function change(list: UploadItem[]) {
    show(list);
    form.current.onChange?.(list);
  }
  const forget = (key: number) => setSending(list => list.filter(upload => upload.key !== key));

  // Forms build the list anew at every draw: only other content counts as a new one.
  const content = JSON.stringify(paths ?? []);
  useOnChange([content], () => {
    if (content !== JSON.stringify(now.items)) show(JSON.parse(content));
  });

  // What has been drawn without them has reached the form.
  const busy = sending.length > 0;
  useUnderWay(busy);
  useEffect(() => {
    if (!busy) return;
    form.current.onBusy?.(true);
    return () => form.current.onBusy?.(false);
  }, [busy, form]);
  useEffect(
    () => () => {
      for (const { stop } of form.current.sending) stop();
    },
    [form],
  );

  async function send(file: PickedFile) {
    const key = ++lastKey;
    const wanted = new AbortController();
    const { signal } = wanted;
    const onProgress = (share: number) =>
      setSending(list => list.map(upload => (upload.key === key ? { ...upload, share } : upload)));
    const stop = () => {
      wanted.abort();
      forget(key);
    };
    setSending(list => [...list, { key, file, share: 0, stop }]);
    const item = await inLane(async () =>
      signal.aborted ? undefined : store(file, { onProgress, signal }),
    ).catch(error => void (signal.aborted || Toast.fail(messageOf(error, '上传失败'))));
    if (signal.aborted) return;
    if (item) change([...now.items, item]);
    else page.refused++;
    forget(key);
  }

  return {
    items,
    sending,
    /** Ends when every file is stored or refused. */
    sendAll: (files: PickedFile[]) => Promise.all(files.map(send)),
    remove: (index: number) => change(now.items.filter((_, position) => position !== index)),
  };
}
