import { useEffect, useState } from 'react';
import { appStorage } from '@/core/appStorage';

const CLOSED = 'isCloseInsuranceTutorial';

/** The tutorial opens by itself until it was closed once on this phone. */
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
