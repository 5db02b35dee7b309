import { useEffect, useRef, useState } from 'react';
import { retryUntilAnswered } from '@/api/recovery';
import { runWrite } from '@/api/write';
import { createSessionCheck } from '@/core/session';
import type { PickedPhoto } from '@/platform/photos.types';
import { deleteImage, uploadImage } from '../inspectionWrites';
import type { InspectionPositionState } from '../parts/positions';
import { type CapturedPart, PHOTO_FIELDS, partsToCapture, type Shot } from './capturedParts';
import { limitConcurrency } from './limitConcurrency';

/** Uploads at a time. On a slow connection, more of them would be so slow together that all would time out. */
const MAX_UPLOADS = 2;

const deleteFromServer = (imageUrl: string) => void runWrite(deleteImage, imageUrl).catch(() => {});
const keyOf = ({ id, kind }: Shot) => `${id}-${kind}`;

/**
 * The photos of an estimate. They are uploaded while the user takes the next ones. The answers may come in any order.
 * If a photo was removed or replaced during its upload, it is deleted from the server.
 */
export function useInspectionPhotos(positions: readonly InspectionPositionState[]) {
  const [parts, setParts] = useState(() => partsToCapture(positions));
  const [failedKeys, setFailedKeys] = useState<readonly string[]>([]);
  const latestParts = useRef(parts);
  /** The latest photo of each shot, by `keyOf`. */
  const currentPhotos = useRef(new Map<string, PickedPhoto>());
  /** What to call when the user removes the photo of a shot during its upload, by `keyOf`. */
  const removalListeners = useRef(new Map<string, () => void>());
  const [runWhenFree] = useState(() => limitConcurrency(MAX_UPLOADS));
  const isMounted = useRef(true);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  const changePart = ({ id }: Shot, changes: Partial<CapturedPart>) => {
    latestParts.current = latestParts.current.map((part) => (part.position.id === id ? { ...part, ...changes } : part));
    setParts(latestParts.current);
  };
  const setFailure = (shot: Shot, hasFailed: boolean) =>
    setFailedKeys((previousKeys) => {
      const otherKeys = previousKeys.filter((key) => key !== keyOf(shot));
      return hasFailed ? [...otherKeys, keyOf(shot)] : otherKeys;
    });

  const uploadedUrlOf = ({ id, kind }: Shot) =>
    latestParts.current.find(({ position }) => position.id === id)?.[PHOTO_FIELDS[kind].uploadedUrl];

  const upload = async (shot: Shot) => {
    const photo = currentPhotos.current.get(keyOf(shot));
    if (!photo) return;
    const isSameSession = createSessionCheck();
    const isCurrentPhoto = () => currentPhotos.current.get(keyOf(shot)) === photo;
    const isWanted = () => isMounted.current && isSameSession() && isCurrentPhoto() && !uploadedUrlOf(shot);
    const sendPhoto = async () => {
      try {
        const { imageUrl } = await runWrite(uploadImage, photo);
        if (isCurrentPhoto()) changePart(shot, { [PHOTO_FIELDS[shot.kind].uploadedUrl]: imageUrl });
        else if (isSameSession()) deleteFromServer(imageUrl);
      } catch (error) {
        if (isCurrentPhoto()) setFailure(shot, true);
        throw error;
      }
    };
    const send = () => {
      setFailure(shot, false);
      return runWhenFree(async () => {
        if (!isWanted()) return;
        // Users remove a photo whose upload seems to hang, and take it again: the new one must not wait for the old one.
        const removal = new Promise<void>((resolve) => removalListeners.current.set(keyOf(shot), resolve));
        await Promise.race([sendPhoto(), removal]);
      });
    };
    await retryUntilAnswered(send, isWanted);
  };

  /** Deletes a shot's photo, also from the server. */
  const dropPhoto = (shot: Shot) => {
    const uploadedUrl = uploadedUrlOf(shot);
    if (uploadedUrl) deleteFromServer(uploadedUrl);
    currentPhotos.current.delete(keyOf(shot));
    removalListeners.current.get(keyOf(shot))?.();
    setFailure(shot, false);
  };

  return {
    parts,
    hasFailed: (shot: Shot) => failedKeys.includes(keyOf(shot)),
    addPhoto: (shot: Shot, photo: PickedPhoto) => {
      dropPhoto(shot);
      currentPhotos.current.set(keyOf(shot), photo);
      changePart(shot, {
        [PHOTO_FIELDS[shot.kind].localPath]: photo.uri,
        [PHOTO_FIELDS[shot.kind].uploadedUrl]: undefined,
      });
      void upload(shot);
    },
    removePhoto: (shot: Shot) => {
      dropPhoto(shot);
      changePart(shot, { [PHOTO_FIELDS[shot.kind].localPath]: '', [PHOTO_FIELDS[shot.kind].uploadedUrl]: undefined });
    },
    /** For a button: uploads a photo again after a failure. After an outage this also happens without the user. */
    retryUpload: upload,
  };
}
