import type { IconKey, ImageKey } from '@/design-system/assetRegistry';

export type Position = {
  /** The server's name for the part. */
  id: string;
  /** The place in the ring of parts around the car: clockwise, 0 at the front; -1 for the car itself. */
  order: number;
  name: string;
  icon: IconKey;
  /** The outline that the camera shows. */
  masking: ImageKey;
};

/** The cells of a grid of three by three, row by row: the car seen from above, its front at the top. */
export const POSITION_LIST: readonly Position[] = [
  { id: 'frontLeft', order: 7, name: '전방좌측', icon: 'icon-left-front-24', masking: 'masking-left-front' },
  { id: 'front', order: 0, name: '전방', icon: 'icon-front-24', masking: 'masking-front' },
  { id: 'frontRight', order: 1, name: '전방우측', icon: 'icon-right-front-24', masking: 'masking-right-front' },
  { id: 'left', order: 6, name: '좌측측면', icon: 'icon-left-24', masking: 'masking-left' },
  { id: 'center', order: -1, name: '중앙', icon: 'icon-front-24', masking: 'masking-front' },
  { id: 'right', order: 2, name: '우측측면', icon: 'icon-right-24', masking: 'masking-right' },
  { id: 'rearLeft', order: 5, name: '후방좌측', icon: 'icon-left-back-24', masking: 'masking-left-back' },
  { id: 'rear', order: 4, name: '후방', icon: 'icon-back-24', masking: 'masking-back' },
  { id: 'rearRight', order: 3, name: '후방우측', icon: 'icon-right-back-24', masking: 'masking-right-back' },
];

/** Number of parts around the car. */
const RING_LENGTH = 8;
export const isOnRing = ({ order }: Position) => order >= 0;

export type InspectionPositionState = {
  position: Position;
  /** The part is to be photographed. */
  selected: boolean;
  /** The user has marked the part as damaged. Its neighbours are photographed too, but without a close-up. */
  isMain: boolean;
};

/** All cells, with the damaged parts and their neighbours marked. */
export function withMainParts(isDamaged: (position: Position) => boolean): InspectionPositionState[] {
  const mainOrders = POSITION_LIST.filter((position) => isOnRing(position) && isDamaged(position)).map(
    ({ order }) => order,
  );
  const isBeside = (order: number) =>
    mainOrders.some((mainOrder) => {
      // Clockwise: 1 is the next place in the ring, 7 the previous one.
      const distance = (order - mainOrder + RING_LENGTH) % RING_LENGTH;
      return distance === 1 || distance === RING_LENGTH - 1;
    });
  return POSITION_LIST.map((position) => {
    const isMain = mainOrders.includes(position.order);
    return { position, isMain, selected: isMain || (isOnRing(position) && isBeside(position.order)) };
  });
}

/** The ids of the damaged parts. */
export const mainIdsOf = (cells: readonly InspectionPositionState[]) =>
  cells.filter(({ isMain }) => isMain).map(({ position }) => position.id);

/** The ids of the parts that are only photographed because they are beside a damaged one. */
export const subIdsOf = (cells: readonly InspectionPositionState[]) =>
  cells.filter(({ isMain, selected }) => selected && !isMain).map(({ position }) => position.id);

/** The cells after a tap on one of them, which marks its part as damaged or takes the mark away. */
export function togglePart(cells: readonly InspectionPositionState[], tappedPosition: Position) {
  const previousIds = mainIdsOf(cells);
  return withMainParts(({ id }) => previousIds.includes(id) !== (id === tappedPosition.id));
}

export const hasAllMainParts = (cells: readonly InspectionPositionState[]) => mainIdsOf(cells).length === RING_LENGTH;
