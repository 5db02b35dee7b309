import type { IconKey, ImageKey } from '@/design-system/assetRegistry';

export type Position = {
  /** The server's name of the part. */
  id: string;
  /** The place in the ring of parts around the car, clockwise from 0 at its front; -1 for the middle. */
  order: number;
  name: string;
  icon: IconKey;
  /** Outline that the camera shows. */
  masking: ImageKey;
};

/** A grid of three by three around the car seen from above, its front at the top. */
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
const RING = 8;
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
  const orders = POSITION_LIST.filter((position) => isOnRing(position) && isDamaged(position)).map(
    ({ order }) => order,
  );
  // One place further in the ring, in either direction.
  const isBeside = (order: number) => orders.some((main) => [1, RING - 1].includes((order - main + RING) % RING));
  return POSITION_LIST.map((position) => {
    const isMain = orders.includes(position.order);
    return { position, isMain, selected: isMain || (isOnRing(position) && isBeside(position.order)) };
  });
}

export const mainIds = (cells: readonly InspectionPositionState[]) =>
  cells.filter(({ isMain }) => isMain).map(({ position }) => position.id);

export const subIds = (cells: readonly InspectionPositionState[]) =>
  cells.filter(({ isMain, selected }) => selected && !isMain).map(({ position }) => position.id);

/** The cells after a tap on one. */
export function toggled(cells: readonly InspectionPositionState[], tapped: Position) {
  const before = mainIds(cells);
  return withMainParts(({ id }) => before.includes(id) !== (id === tapped.id));
}

export const isEntire = (cells: readonly InspectionPositionState[]) => mainIds(cells).length === RING;
