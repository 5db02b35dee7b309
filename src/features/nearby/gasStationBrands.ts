import type { IconKey } from '@/design-system/assetRegistry';

type GasStationBrand = { name: string; icon: IconKey; code: string };

const brand = (code: string, name: string, icon: IconKey): [string, GasStationBrand] => [code, { name, icon, code }];

/** The brands of fuel stations by the code in a station's record. The server may send codes that are not here. */
export const GAS_STATION_BRAND: Partial<Record<string, GasStationBrand>> = Object.fromEntries([
  brand('GSC', 'GS칼텍스', 'icon-gs-gas-station-48'),
  brand('HDO', '현대오일뱅크', 'icon-hd-gas-station-48'),
  brand('SKE', 'SK에너지', 'icon-sk-gas-station-48'),
  brand('SKG', 'SK가스', 'icon-sk-gas-station-48'),
  brand('SOL', '에쓰오일', 'icon-s-oil-gas-station-48'),
  brand('RTO', '자영 알뜰주유소', 'icon-jayoung-gas-station-48'),
  brand('RTX', 'EX-OIL 알뜰주유소', 'icon-ex-oil-gas-station-48'),
  brand('NHO', 'NH-OIL 알뜰주유소', 'icon-nh-oil-gas-station-48'),
  brand('E1G', 'E1', 'icon-e1-gas-station-48'),
  // The service's own name for these ends with a blank.
  brand('ETC', '기타 ', 'icon-etc-gas-station-48'),
]);
