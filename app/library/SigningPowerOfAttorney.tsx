import { useEffect, useRef } from 'react';
import type { LadingSource } from '../business/lading/ladingLines';
import { noCarrier, signLading } from '../business/lading/signLading';
import { perform } from '../components/screen/Actions';
import { showFailure } from '../core/controls/Button';
import { useLatest } from '../core/frames/useLatest';

interface Props {
  show: boolean;
  moduleType: LadingSource;
  /** The documents to sign for. */
  selectList: object[];
  /** Called after signing, also if its result is unknown. */
  callBack: () => void;
  close: () => void;
}

/**
 * Starts `signLading` when `show` becomes true.
 * @deprecated Use `signLading`.
 */
export function SigningPowerOfAttorney({ show, ...props }: Props) {
  const latest = useLatest(props);
  const carrier = useRef(noCarrier);
  useEffect(() => {
    if (!show) return;
    const { moduleType, selectList, callBack, close } = latest.current;
    const sign = () => signLading(moduleType, selectList, carrier);
    perform({ label: '签署', send: sign }, selectList, callBack).catch(showFailure).finally(close);
  }, [show, latest]);
  return null;
}
