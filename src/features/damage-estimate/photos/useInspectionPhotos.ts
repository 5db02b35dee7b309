import { useEffect, useRef, useState } from 'react';
import { retryUntilAnswered } from '@/api/recovery';
import { carryOut } from '@/api/write';
import { createSessionCheck } from '@/core/session';
import type { PickedPhoto } from '@/platform/photos.types';
import { deleteImage, uploadImage } from '../inspectionWrites';
import type { InspectionPositionState } from '../parts/positions';
import { atMost } from './atMost';
import { type CapturedPart, FIELDS, partsToCapture, type Shot } from './capturedParts';

/** Uploads at a time. On a slow connection more of them would share it until all have run out of time, again and again. */
const AT_ONCE = 2;

const discard = (imageUrl: string) => void carryOut(deleteImage, imageUrl).catch(() => {});
const nameOf = ({ id, kind }: Shot) => `${id}-${kind}`;

/**
 * The photos of an estimate. They go to the server while the user takes the next ones. The answers come in any order; the
 * answer for a photo that was removed or taken anew meanwhile does not count.
 */
export function useInspectionPhotos(positions: readonly InspectionPositionState[]) {
  const [parts, setParts] = useState(() => partsToCapture(positions));
  const [failed, setFailed] = useState<readonly string[]>([]);
  const latest = useRef(parts);
  /** The present photo of each shot. */
  const taken = useRef(new Map<string, PickedPhoto>());
  const [whenFree] = useState(() => atMost(AT_ONCE));
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const change = ({ id }: Shot, changes: Partial<CapturedPart>) => {
    latest.current = latest.current.map((part) => (part.position.id === id ? { ...part, ...changes } : part));
    setParts(latest.current);
  };
  const setFailure = (shot: Shot, hasFailed: boolean) =>
    setFailed((before) => [...before.filter((name) => name !== nameOf(shot)), ...(hasFailed ? [nameOf(shot)] : [])]);

  const linkOf = ({ id, kind }: Shot) => latest.current.find(({ position }) => position.id === id)?.[FIELDS[kind].link];

  const upload = async (shot: Shot) => {
    const photo = taken.current.get(nameOf(shot));
    if (!photo) return;
    const isSameSession = createSessionCheck();
    const isStillThere = () => taken.current.get(nameOf(shot)) === photo;
    const isWanted = () => isOpen.current && isSameSession() && isStillThere() && !linkOf(shot);
    const send = () => {
      setFailure(shot, false);
      return whenFree(async () => {
        if (!isWanted()) return;
        try {
          const { imageUrl } = await carryOut(uploadImage, photo);
          if (isStillThere()) change(shot, { [FIELDS[shot.kind].link]: imageUrl });
          else if (isSameSession()) discard(imageUrl);
        } catch (error) {
          if (isStillThere()) setFailure(shot, true);
          throw error;
        }
      });
    };
    await retryUntilAnswered(send, isWanted);
  };

  /** Drops a shot's present photo, also from the server. */
  const forget = (shot: Shot) => {
    const uploaded = linkOf(shot);
    if (uploaded) discard(uploaded);
    taken.current.delete(nameOf(shot));
    setFailure(shot, false);
  };

  return {
    parts,
    hasFailed: (shot: Shot) => failed.includes(nameOf(shot)),
    take: (shot: Shot, photo: PickedPhoto) => {
      forget(shot);
      taken.current.set(nameOf(shot), photo);
      change(shot, { [FIELDS[shot.kind].picture]: photo.uri, [FIELDS[shot.kind].link]: undefined });
      void upload(shot);
    },
    remove: (shot: Shot) => {
      forget(shot);
      change(shot, { [FIELDS[shot.kind].picture]: '', [FIELDS[shot.kind].link]: undefined });
    },
    /** Uploads a photo again after a failure. After an outage that happens by itself. */
    retry: upload,
  };
}
