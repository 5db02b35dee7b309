import type { Place, Position } from './position.types';
import { phone } from './simulatedPhone';

const fromBrowser = () =>
  new Promise<Place | null>((done) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => done({ latitude, longitude }),
      () => done(null),
      { timeout: 10_000 },
    ),
  );

export const position: Position = {
  current: async () => (phone.position === undefined ? fromBrowser() : phone.position),
  recent: async () => phone.position ?? null,
};
