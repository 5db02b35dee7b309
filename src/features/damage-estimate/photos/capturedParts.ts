import type { InspectionImageItem } from '@/api/rest/vehicleInspection.types';
import { type InspectionPositionState, isOnRing } from '../parts/positions';

/** A part with its photos. */
export type CapturedPart = InspectionPositionState & {
  /** Addresses of the photos on the phone; empty without a photo. */
  wideViewPicturePath: string;
  closeUpPicturePath: string;
  /** The server's addresses of the uploaded photos: "main" is the wide one, "sub" the close-up. */
  uploadedMainPicturePath?: string;
  uploadedSubPicturePath?: string;
};

/** Every part needs a photo that shows it whole (`wide`), a damaged one also a close-up. */
type PhotoKind = 'wide' | 'closeUp';

/** The fields of `CapturedPart` for each kind of photo. */
export const PHOTO_FIELDS = {
  wide: { localPath: 'wideViewPicturePath', uploadedUrl: 'uploadedMainPicturePath' },
  closeUp: { localPath: 'closeUpPicturePath', uploadedUrl: 'uploadedSubPicturePath' },
} as const;

/** The parts to photograph, clockwise from the car's front. */
export const partsToCapture = (positions: readonly InspectionPositionState[]): CapturedPart[] =>
  positions
    .filter(({ selected, position }) => selected && isOnRing(position))
    .map((part) => ({ ...part, wideViewPicturePath: '', closeUpPicturePath: '' }))
    .sort((first, second) => first.position.order - second.position.order);

export const photoKindsOf = ({ isMain }: Pick<CapturedPart, 'isMain'>): PhotoKind[] =>
  isMain ? ['wide', 'closeUp'] : ['wide'];

/** One photo to take: the part's id and the kind of photo. */
export type Shot = { id: string; kind: PhotoKind };

export const shotsOf = (parts: readonly CapturedPart[]): Shot[] =>
  parts.flatMap((part) => photoKindsOf(part).map((kind) => ({ id: part.position.id, kind })));

/** The photos to hand in; undefined while one is missing. */
export function imageItems(parts: readonly CapturedPart[]): InspectionImageItem[] | undefined {
  const items = parts.flatMap((part) =>
    photoKindsOf(part).map((kind) => ({
      imageLink: part[PHOTO_FIELDS[kind].uploadedUrl] ?? '',
      imagePosition: part.position.id,
      isMainImage: kind === 'wide',
    })),
  );
  return items.length > 0 && items.every(({ imageLink }) => imageLink) ? items : undefined;
}
