import { useEffect, useState } from 'react';
import { appStorage } from '@/core/appStorage';

const CLOSED = 'isCloseInsuranceTutorial';

/** Once closed on this phone, it never opens again. */
export function useTutorial() {
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    appStorage.getLocalStorageItem<boolean>(CLOSED).then(
      (isClosed) => setOpen(!isClosed),
      () => {},
    );
  }, []);
  const onClose = () => {
    setOpen(false);
    appStorage.setLocalStorageItem(CLOSED, true).catch(() => {});
  };
  return { isOpen, onClose };
}
