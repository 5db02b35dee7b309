export type PickedPhoto = { uri: string; name: string; type: string; width: number; height: number };

export type Photos = {
  /** `max`: longest edge in pixels; larger pictures are made smaller. */
  pick(from: 'album' | 'camera', max?: number): Promise<PickedPhoto | 'cancelled'>;
  /** What a multipart form takes as a file part. */
  uploadPart(photo: PickedPhoto): Promise<Blob>;
};
