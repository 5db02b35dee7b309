export type PickedPhoto = { uri: string; name: string; type: string; width: number; height: number };

export type Photos = {
  /**
   * One photo; rejects when the picker fails. `max`: longest edge in pixels; larger pictures are made smaller. The
   * permission is the caller's business: `permissions.request('ALBUM')` or `('CAMERA')`.
   */
  pick(from: 'album' | 'camera', max?: number): Promise<PickedPhoto | 'cancelled'>;
  /** What a multipart form takes as a file part. The form sets its own header: never write "multipart/…" by hand. */
  uploadPart(photo: Pick<PickedPhoto, 'uri' | 'name' | 'type'>): Promise<Blob>;
};
