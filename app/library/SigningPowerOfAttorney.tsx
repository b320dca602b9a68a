import { useEffect, useRef } from 'react';
import type { LadingOf } from '../business/lading/lines';
import { noCarrier, signLading } from '../business/lading/signLading';
import { perform } from '../components/screen/Actions';
import { showFailure } from '../core/controls/Button';
import { useCurrent } from '../core/frames/useCurrent';

interface Props {
  show: boolean;
  moduleType: LadingOf;
  /** The documents that are signed for. */
  selectList: object[];
  /** It is signed, or on its way to be. */
  callBack: () => void;
  close: () => void;
}

/**
 * The same for pages that show it by a flag.
 * @deprecated Use `signLading`.
 */
export function SigningPowerOfAttorney({ show, ...props }: Props) {
  const now = useCurrent(props);
  const carrier = useRef(noCarrier);
  useEffect(() => {
    if (!show) return;
    const { moduleType, selectList, callBack, close } = now.current;
    const sign = () => signLading(moduleType, selectList, carrier);
    perform({ label: '签署', send: sign }, selectList, callBack).catch(showFailure).finally(close);
  }, [show, now]);
  return null;
}
