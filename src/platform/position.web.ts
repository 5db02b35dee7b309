import type { PhonePlace, Position } from './position.types';
import { phone } from './simulatedPhone';

const readBrowserPosition = () =>
  new Promise<PhonePlace | null>((resolve) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude, accuracy } }) => resolve({ latitude, longitude, accuracy }),
      () => resolve(null),
      { timeout: 10_000 },
    ),
  );

export const position: Position = {
  current: async () => (phone.position === undefined ? readBrowserPosition() : phone.position),
  recent: async () => phone.position ?? null,
};
