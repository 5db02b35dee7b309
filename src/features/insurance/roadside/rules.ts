import type { NoticeAccordionItem } from '@/design-system/NoticeAccordion';

/** The insurer's terms for its help on the road. */
export const BROKEN_EMERGENCY_SERVICE_FAQ: NoticeAccordionItem[] = [
  {
    title: '배터리 방전 시 시동',
    description: '배터리가 방전되어 시동이 걸리지 않을 때 현장에서 시동을 걸 수 있도록 조치해 드립니다.',
    additionalFee: '배터리를 교체하는 경우 배터리 비용은 고객님이 부담합니다.',
  },
  {
    title: '전기차 방전 시 응급지원',
    description: '구동용 배터리가 방전되어 운행할 수 없는 전기차를 가까운 충전소까지 견인해 드립니다.',
    limitDescription: '전기차에 한하며, 현장에서 배터리를 충전해 드리지는 않습니다.',
    additionalFee: '무료 견인 거리를 넘는 구간의 견인 비용과 충전 요금은 고객님이 부담합니다.',
  },
  {
    title: '타이어 펑크 수리',
    description: '타이어 한 개의 단순 펑크를 현장에서 수리해 드립니다.',
    limitDescription: '타이어 옆면이 손상되었거나 찢어진 경우에는 수리할 수 없습니다.',
    additionalFee: '펑크가 두 곳 이상이면 두 번째부터 수리 비용은 고객님이 부담합니다.',
  },
  {
    title: '타이어 교체',
    description: '차량에 있는 예비 타이어로 교체해 드립니다.',
    limitDescription: '예비 타이어가 없는 차량은 이용할 수 없으니 긴급 견인을 신청해 주세요.',
  },
  {
    title: '잠금장치 해제',
    description: '열쇠를 차 안에 둔 채 문이 잠겼을 때 문을 열어 드립니다.',
    limitDescription:
      '운전자 본인임을 확인할 수 없는 경우, 트렁크만 잠긴 경우, 특수 잠금장치가 달린 차량은 이용할 수 없습니다.',
  },
  {
    title: '비상급유',
    description: '연료가 떨어져 운행할 수 없을 때 가까운 주유소까지 갈 수 있도록 연료 3리터를 넣어 드립니다.',
    limitDescription: 'LPG, 수소, 전기 차량은 이용할 수 없습니다.',
    additionalFee: '3리터를 넘는 연료의 비용은 고객님이 부담합니다.',
  },
  {
    title: '긴급견인',
    description: '사고나 고장으로 스스로 움직일 수 없는 차량을 가까운 정비업체까지 견인해 드립니다.',
    limitDescription: '도로가 아닌 곳에서 차량을 끌어내는 작업은 포함되지 않습니다.',
    additionalFee: '10km를 넘는 구간의 견인 비용과 특수 장비를 쓰는 비용은 고객님이 부담합니다.',
  },
];
