import { useEffect, useRef } from 'react';
import { useCurrent } from '../../core/frames/useCurrent';
import type { LadingOf } from './lines';
import { createLading, finishLading, nobody } from './signLading';

interface Props {
  show: boolean;
  moduleType: LadingOf;
  /** The documents that are signed for. */
  selectList: object[];
  /** It is signed, or on its way to be. */
  callBack: () => void;
  close: () => void;
}

/** The same for pages that show it by a flag. */
export function SigningPowerOfAttorney({ show, ...props }: Props) {
  const now = useCurrent(props);
  const carrier = useRef(nobody);
  useEffect(() => {
    if (!show) return;
    async function sign() {
      const { moduleType, selectList } = now.current;
      const contract = await createLading(moduleType, selectList, carrier);
      now.current.close();
      if (!contract) return;
      await finishLading(moduleType, contract);
      now.current.callBack();
    }
    sign();
  }, [show, now]);
  return null;
}
