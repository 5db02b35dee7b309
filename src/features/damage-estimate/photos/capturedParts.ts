import type { InspectionImageItem } from '@/api/rest/vehicleInspection.types';
import { type InspectionPositionState, isOnRing } from '../parts/positions';

/** A part with the photos that have been taken of it. */
export type CapturedPart = InspectionPositionState & {
  /** Addresses on the phone, empty without a photo. */
  wideViewPicturePath: string;
  closeUpPicturePath: string;
  /** What the server calls the uploaded ones. */
  uploadedMainPicturePath?: string;
  uploadedSubPicturePath?: string;
};

/** Every part has a photo from afar, a damaged one another from close up. */
type PhotoKind = 'wide' | 'closeUp';

export const FIELDS = {
  wide: { picture: 'wideViewPicturePath', link: 'uploadedMainPicturePath' },
  closeUp: { picture: 'closeUpPicturePath', link: 'uploadedSubPicturePath' },
} as const;

/** Those to photograph, on the way round the car from its front. */
export const partsToCapture = (positions: readonly InspectionPositionState[]): CapturedPart[] =>
  positions
    .filter(({ selected, position }) => selected && isOnRing(position))
    .map((part) => ({ ...part, wideViewPicturePath: '', closeUpPicturePath: '' }))
    .sort((one, other) => one.position.order - other.position.order);

export const kindsOf = ({ isMain }: Pick<CapturedPart, 'isMain'>): PhotoKind[] =>
  isMain ? ['wide', 'closeUp'] : ['wide'];

export type Shot = { id: string; kind: PhotoKind };

export const shotsOf = (parts: readonly CapturedPart[]): Shot[] =>
  parts.flatMap((part) => kindsOf(part).map((kind) => ({ id: part.position.id, kind })));

/** What is handed in, or nothing while a photo is missing. */
export function imageItems(parts: readonly CapturedPart[]): InspectionImageItem[] | undefined {
  const items = parts.flatMap((part) =>
    kindsOf(part).map((kind) => ({
      imageLink: part[FIELDS[kind].link] ?? '',
      imagePosition: part.position.id,
      isMainImage: kind === 'wide',
    })),
  );
  return items.length > 0 && items.every(({ imageLink }) => imageLink) ? items : undefined;
}
