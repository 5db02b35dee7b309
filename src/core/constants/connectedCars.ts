import { settings } from '../settings';

export type ConnectedCarMaker = {
  makerName: string;
  makerLogo: `icon-${'hyundai' | 'kia' | 'genesis'}-connected-24`;
  serviceName: string;
  /** The maker's sign-in page, with the address of our page to which it returns. The caller appends the car's id. */
  connectedUrl: string;
  /** Analytics event for a linked car. */
  connectedCompleteEvent: `CONNECTED_COMPLETE_${'HYUNDAI' | 'KIA' | 'GENESIS'}`;
};

/** The makers with a connected-car service, by maker id. Cars of other makers cannot be linked. */
export const CONNECTED_CAR_LIST: Record<string, ConnectedCarMaker> = {
  5: {
    makerName: '현대',
    makerLogo: 'icon-hyundai-connected-24',
    serviceName: '현대 블루링크',
    connectedUrl: `${settings.HYUNDAI_CONNECTED_SIGN_URL}${settings.KAVRIN_WEBVIEW_URL}/connected/auth`,
    connectedCompleteEvent: 'CONNECTED_COMPLETE_HYUNDAI',
  },
  2: {
    makerName: '기아',
    makerLogo: 'icon-kia-connected-24',
    serviceName: '기아 커넥트',
    connectedUrl: `${settings.KIA_CONNECTED_SIGN_URL}${settings.KAVRIN_WEBVIEW_URL}/connected/auth`,
    connectedCompleteEvent: 'CONNECTED_COMPLETE_KIA',
  },
  146: {
    makerName: '제네시스',
    makerLogo: 'icon-genesis-connected-24',
    serviceName: '마이 제네시스',
    // Unlike the others, this maker returns to an address without a path.
    connectedUrl: `${settings.GENESIS_CONNECTED_SIGN_URL}${settings.KAVRIN_WEBVIEW_URL}`,
    connectedCompleteEvent: 'CONNECTED_COMPLETE_GENESIS',
  },
};
