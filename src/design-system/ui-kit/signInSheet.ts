import { overlayHost } from '@/core/overlayHost';

/** Asks a signed-out person to sign in, under a title. The sheet itself stands above this room and takes the calls. */
export const signInSheet = overlayHost<string>();
