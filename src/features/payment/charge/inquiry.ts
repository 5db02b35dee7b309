import { settings } from '@/core/settings';

/** The customer centre of each service. */
export const INQUIRY_TEL = {
  drivingAgent: {
    name: '대리호출',
    description: `고객센터 ${settings.CHAUFFEUR_CENTER_TEL}`,
    tel: settings.CHAUFFEUR_CENTER_TEL,
  },
};
