import { useContext, useEffect, useRef, useState } from 'react';
import { useLatest } from '../../core/frames/useLatest';
import { useOnChange } from '../../core/frames/useOnChange';
import { Toast } from '../../core/kit';
import { limitConcurrency } from '../../core/limitConcurrency';
import { NoAnswer } from '../../core/request/answers';
import { messageOf } from '../../core/ShownError';
import type { PickedFile } from '../../platform/camera';
import { isOffline, networkReturns } from '../../platform/network';
import type { UploadControl } from '../../platform/upload';
import { resumeWaiting, Uploads, useCountAsUpload } from './pageUploads';

/** A stored file. Its fields depend on the back end. */
export interface UploadItem {
  businessId?: string | number;
  id?: string | number;
  /** The thumbnail: the file on this phone or on the server. */
  path?: string;
  url?: string;
  name?: string;
  fileName?: string;
  type?: string;
  fileMapperPath?: string;
  isQualified?: boolean;
  /** The file in Base64, if it is sent with its form. */
  content?: string;
}

/** Uploads a file. Resolves with undefined if it wasn't stored and the user has already seen why. */
export type FileStore = (
  file: PickedFile,
  control: UploadControl,
) => Promise<UploadItem | undefined>;

/** A running upload. */
interface Sending {
  key: number;
  file: PickedFile;
  /** The uploaded share, from 0 to 1. */
  share: number;
  /** Cancels the upload. Its result is ignored. */
  stop: () => void;
}

interface Form {
  paths?: UploadItem[];
  store: FileStore;
  onChange?: (items: UploadItem[]) => void;
  /** Called with true when the first upload starts, and with false when the last one ends. */
  onBusy?: (busy: boolean) => void;
}

/** Old phones with a bad connection can upload two pictures at once, but not nine. */
const inQueue = limitConcurrency(2);

let lastKey = 0;

/** The stored files and the running uploads of one uploader. */
export function useUploads({ paths, store, onChange, onBusy }: Form) {
  const [items, setItems] = useState(paths ?? []);
  const [sending, setSending] = useState<Sending[]>([]);
  const [picking, setPicking] = useState(false);
  // Answers may arrive between two renders, so they are added to this list, which is always up to date.
  const current = useRef({ items }).current;
  const latest = useLatest({ onChange, onBusy, sending });
  const page = useContext(Uploads);

  function show(list: UploadItem[]) {
    current.items = list;
    setItems(list);
  }
  function change(list: UploadItem[]) {
    show(list);
    latest.current.onChange?.(list);
  }
  const removeSending = (key: number) =>
    setSending(list => list.filter(upload => upload.key !== key));

  // Forms create a new array at every render, so its content is compared.
  const content = JSON.stringify(paths ?? []);
  useOnChange([content], () => {
    if (content !== JSON.stringify(current.items)) show(JSON.parse(content));
  });

  // False only after a render, so the form has the new files by then.
  const busy = sending.length > 0;
  // Reading chosen photos takes a moment, in which the form must not be sent without them.
  useCountAsUpload(busy || picking);
  useEffect(() => {
    if (!busy) return;
    latest.current.onBusy?.(true);
    return () => latest.current.onBusy?.(false);
  }, [busy, latest]);
  useEffect(
    () => () => {
      for (const { stop } of latest.current.sending) stop();
    },
    [latest],
  );

  async function send(file: PickedFile) {
    const key = ++lastKey;
    const controller = new AbortController();
    const { signal } = controller;
    const onProgress = (share: number) =>
      setSending(list => list.map(upload => (upload.key === key ? { ...upload, share } : upload)));
    const stop = () => {
      controller.abort();
      removeSending(key);
    };
    setSending(list => [...list, { key, file, share: 0, stop }]);
    // A picture from the camera exists only here, so it isn't given up without a network, nor at the first bad
    // connection.
    const upload = async (tries = 2): Promise<UploadItem | undefined> => {
      if (signal.aborted) return undefined;
      try {
        return await store(file, { onProgress, signal });
      } catch (error) {
        if (isOffline()) {
          Toast.offline('网络异常，联网后继续上传');
          resumeWaiting(page);
          await networkReturns();
          return upload(tries);
        }
        if (tries > 1 && error instanceof NoAnswer) return upload(tries - 1);
        throw error;
      }
    };
    const item = await inQueue(upload).catch(
      error => void (signal.aborted || Toast.fail(messageOf(error, '上传失败'))),
    );
    if (signal.aborted) return;
    if (item) change([...current.items, item]);
    else page.refused++;
    removeSending(key);
  }

  return {
    items,
    sending,
    /** Uploads the files that `pick` returns. `uploads` resolves when each is stored or refused. */
    async sendPicked(pick: () => Promise<PickedFile[]>) {
      setPicking(true);
      try {
        const files = await pick().catch(failure => {
          page.refused++;
          throw failure;
        });
        return { uploads: Promise.all(files.map(send)) };
      } finally {
        setPicking(false);
      }
    },
    remove(index: number) {
      change(current.items.filter((_, position) => position !== index));
    },
  };
}
