/** The services that an opinion can be about, in the order in which they are shown and sent. */
export const SERVICES = [
  { serviceType: 'carManage', title: '차량관리' },
  { serviceType: 'chauffeur', title: '카브린대리' },
  { serviceType: 'contents', title: '콘텐츠 (TV, 라디오, 매거진)' },
  { serviceType: 'vehicleInspect', title: 'AI수리견적' },
  { serviceType: 'buyNewCar', title: '내차구매' },
  { serviceType: 'etc', title: '기타 / 직접 입력' },
] as const;

export type ServiceType = (typeof SERVICES)[number]['serviceType'];
export type Opinions = Partial<Record<ServiceType, string>>;

/** The written opinions as one text for the server, also those of services that are no longer ticked. */
export const reasonDetailOf = (opinions: Opinions) =>
  SERVICES.filter(({ serviceType }) => opinions[serviceType])
    .map(({ serviceType, title }) => `${title}:${opinions[serviceType]}`)
    .join(' | ');
