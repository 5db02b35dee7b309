export type PickedPhoto = { uri: string; name: string; type: string; width: number; height: number };

export type Photos = {
  /**
   * Picks one photo; rejects when the picker fails. `maxEdge`: longest edge in pixels; larger photos are made smaller. The
   * caller asks for the permission: `permissions.request('ALBUM')` or `('CAMERA')`.
   */
  pick(from: 'album' | 'camera', maxEdge?: number): Promise<PickedPhoto | 'cancelled'>;
  /** A photo as the file of a multipart form. The form sets its own header: never write "multipart/…" by hand. */
  uploadPart(photo: Pick<PickedPhoto, 'uri' | 'name' | 'type'>): Promise<Blob>;
};
