import { useState } from 'react';

/** The user's two consents, which every request needs again. */
export function useConsents() {
  const [isPrivacyCheck, setPrivacy] = useState(false);
  const [isPrivacy3rdCheck, setPrivacy3rd] = useState(false);
  const isAllCheck = isPrivacyCheck && isPrivacy3rdCheck;
  return {
    isAllCheck,
    isPrivacyCheck,
    isPrivacy3rdCheck,
    onPressPrivacy: () => setPrivacy(!isPrivacyCheck),
    onPressPrivacy3rd: () => setPrivacy3rd(!isPrivacy3rdCheck),
    onPressAll: () => {
      setPrivacy(!isAllCheck);
      setPrivacy3rd(!isAllCheck);
    },
  };
}
