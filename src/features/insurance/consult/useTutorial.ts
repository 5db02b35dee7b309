import { useEffect, useState } from 'react';
import { appStorage } from '@/core/appStorage';

const IS_CLOSED_KEY = 'isCloseInsuranceTutorial';

/** The tutorial opens with the form until the user has closed it once on this phone. */
export function useTutorial() {
  const [isOpen, setIsOpen] = useState(false);
  useEffect(() => {
    appStorage.getLocalStorageItem<boolean>(IS_CLOSED_KEY).then(
      (isClosed) => setIsOpen(!isClosed),
      () => {},
    );
  }, []);
  const onClose = () => {
    setIsOpen(false);
    appStorage.setLocalStorageItem(IS_CLOSED_KEY, true).catch(() => {});
  };
  return { isOpen, onClose };
}
