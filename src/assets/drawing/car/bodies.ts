import { type Point2D, type Point3D, smoothCurve } from './space';

/** Where something begins and ends along the car. */
export type Stretch = readonly [rear: number, front: number];

/** A car's body, in metres. Curves run from the tail (negative x) to the nose. */
type Measures = {
  halfLength: number;
  halfWidth: number;
  sill: number;
  /** The height of the bumpers' lower edge above the sill. */
  lift: number;
  /** The line of bonnet and boot. */
  deck: readonly Point2D[];
  /** The line of windscreen, roof and rear window. */
  roof: readonly Point2D[];
  /** How much narrower the cabin is at the roof than at the doors. */
  lean: number;
  axles: readonly [rear: number, front: number];
  /** The radius of a wheel with its tyre. */
  wheel: number;
  /** The side windows, measured along their lower edge. */
  windows: readonly Stretch[];
  windscreen: Stretch;
  rearWindow: Stretch;
  /** How sharp the corners are: from 0.9, softly rounded, to 2.4, almost a box. */
  boxy: number;
  /** With dark plastic around the wheels and along the sill. */
  isClad?: boolean;
  /** Round lamps with bars between them, in place of lamps around the corners. */
  hasRoundLamps?: boolean;
};

const measures = {
  sedan: {
    halfLength: 2.34,
    halfWidth: 0.93,
    sill: 0.22,
    lift: 0.04,
    deck: [
      [-2.34, 0.84],
      [-2.2, 1.0],
      [-1.8, 1.04],
      [1.0, 0.99],
      [1.7, 0.9],
      [2.2, 0.77],
      [2.34, 0.64],
    ],
    roof: [
      [-1.98, 0.98],
      [-1.55, 1.17],
      [-0.95, 1.39],
      [-0.3, 1.46],
      [0.25, 1.41],
      [0.75, 1.2],
      [1.2, 0.9],
    ],
    lean: 0.22,
    axles: [-1.4, 1.42],
    wheel: 0.34,
    windows: [
      [-1.62, -0.36],
      [-0.28, 0.86],
    ],
    windscreen: [0.46, 1.1],
    rearWindow: [-1.84, -1.24],
    boxy: 1,
  },
  suv: {
    halfLength: 2.28,
    halfWidth: 0.95,
    sill: 0.33,
    lift: -0.03,
    deck: [
      [-2.28, 1.0],
      [-2.2, 1.12],
      [-1.7, 1.16],
      [1.05, 1.15],
      [1.75, 1.1],
      [2.14, 1.01],
      [2.28, 0.88],
    ],
    roof: [
      [-2.16, 1.04],
      [-2.04, 1.42],
      [-1.82, 1.69],
      [-0.9, 1.77],
      [0.1, 1.76],
      [0.52, 1.66],
      [0.95, 1.36],
      [1.26, 1.06],
    ],
    lean: 0.17,
    axles: [-1.34, 1.38],
    wheel: 0.4,
    windows: [
      [-1.98, -1.3],
      [-1.22, -0.28],
      [-0.2, 0.94],
    ],
    windscreen: [0.5, 1.15],
    rearWindow: [-2.12, -1.92],
    boxy: 1.5,
    isClad: true,
  },
  hatch: {
    halfLength: 1.84,
    halfWidth: 0.82,
    sill: 0.22,
    lift: 0.03,
    deck: [
      [-1.84, 0.86],
      [-1.76, 1.02],
      [-1.3, 1.06],
      [0.7, 1.04],
      [1.25, 0.97],
      [1.68, 0.84],
      [1.84, 0.7],
    ],
    roof: [
      [-1.74, 0.98],
      [-1.62, 1.3],
      [-1.38, 1.5],
      [-0.6, 1.56],
      [0.05, 1.53],
      [0.45, 1.36],
      [0.98, 0.98],
    ],
    lean: 0.18,
    axles: [-1.2, 1.18],
    wheel: 0.31,
    windows: [
      [-1.52, -0.5],
      [-0.42, 0.7],
    ],
    windscreen: [0.22, 0.86],
    rearWindow: [-1.7, -1.5],
    boxy: 1.3,
  },
  coupe: {
    halfLength: 2.26,
    halfWidth: 0.94,
    sill: 0.16,
    lift: 0.04,
    deck: [
      [-2.26, 0.74],
      [-2.12, 0.9],
      [-1.6, 0.96],
      [0.9, 0.86],
      [1.55, 0.82],
      [2.08, 0.68],
      [2.26, 0.52],
    ],
    roof: [
      [-1.96, 0.9],
      [-1.4, 1.08],
      [-0.7, 1.25],
      [-0.15, 1.29],
      [0.25, 1.24],
      [0.7, 1.05],
      [1.16, 0.8],
    ],
    lean: 0.26,
    axles: [-1.3, 1.34],
    wheel: 0.36,
    windows: [[-1.1, 0.78]],
    windscreen: [0.38, 1.06],
    rearWindow: [-1.8, -1.0],
    boxy: 0.9,
  },
  van: {
    halfLength: 2.56,
    halfWidth: 0.99,
    sill: 0.24,
    lift: 0.02,
    deck: [
      [-2.56, 0.98],
      [-2.48, 1.12],
      [-1.9, 1.16],
      [1.3, 1.13],
      [1.95, 1.05],
      [2.4, 0.9],
      [2.56, 0.74],
    ],
    roof: [
      [-2.46, 1.04],
      [-2.34, 1.52],
      [-2.1, 1.76],
      [-1.0, 1.83],
      [0.2, 1.81],
      [0.75, 1.66],
      [1.3, 1.32],
      [1.72, 1.04],
    ],
    lean: 0.15,
    axles: [-1.55, 1.58],
    wheel: 0.36,
    windows: [
      [-2.22, -1.22],
      [-1.14, -0.1],
      [-0.02, 1.3],
    ],
    windscreen: [0.72, 1.56],
    rearWindow: [-2.42, -2.22],
    boxy: 1.6,
  },
  pickup: {
    halfLength: 2.62,
    halfWidth: 0.96,
    sill: 0.36,
    lift: -0.04,
    deck: [
      [-2.62, 1.04],
      [-2.56, 1.14],
      [-1.8, 1.16],
      [1.1, 1.16],
      [1.95, 1.12],
      [2.48, 1.02],
      [2.62, 0.88],
    ],
    roof: [
      [-0.86, 1.04],
      [-0.78, 1.5],
      [-0.56, 1.76],
      [0.1, 1.81],
      [0.58, 1.7],
      [0.98, 1.36],
      [1.28, 1.04],
    ],
    lean: 0.15,
    axles: [-1.58, 1.64],
    wheel: 0.41,
    windows: [
      [-0.7, 0.08],
      [0.16, 0.96],
    ],
    windscreen: [0.62, 1.16],
    rearWindow: [-0.84, -0.66],
    boxy: 1.8,
    isClad: true,
  },
  offRoader: {
    halfLength: 2.25,
    halfWidth: 0.95,
    sill: 0.42,
    lift: -0.08,
    deck: [
      [-2.25, 1.08],
      [-2.2, 1.16],
      [-1.7, 1.18],
      [0.9, 1.18],
      [1.9, 1.17],
      [2.18, 1.13],
      [2.25, 1.02],
    ],
    roof: [
      [-2.18, 1.05],
      [-2.14, 1.7],
      [-2.02, 1.9],
      [-0.9, 1.93],
      [0.35, 1.92],
      [0.62, 1.84],
      [0.95, 1.3],
      [1.02, 1.08],
    ],
    lean: 0.1,
    axles: [-1.32, 1.38],
    wheel: 0.42,
    windows: [
      [-2.02, -1.3],
      [-1.22, -0.28],
      [-0.2, 0.82],
    ],
    windscreen: [0.66, 0.98],
    rearWindow: [-2.165, -2.1],
    boxy: 2.4,
    isClad: true,
    hasRoundLamps: true,
  },
} satisfies Record<string, Measures>;

export type Body = keyof typeof measures;

/** A car's surfaces: each function gives a point on them; `side` is 1 for the car's left, -1 for its right. */
export function createBody(body: Body) {
  const car: Measures = measures[body];
  const deck = smoothCurve(car.deck);
  const roof = smoothCurve(car.roof);
  // Where the cabin begins and ends along the car.
  const [cabinRear] = car.roof[0] as Point2D;
  const [cabinFront] = car.roof.at(-1) as Point2D;
  // The fourth point of each deck is where the windscreen stands on the bonnet.
  const cabinFloor = (car.deck[3] as Point2D)[1] - 0.07;

  // The factors and exponents below are chosen by eye.
  const bodyWidth = (x: number) => {
    const endDistance = Math.abs(x) / car.halfLength;
    return car.halfWidth * (1 - (0.2 * endDistance ** 8 + 0.08 * endDistance ** 40) / car.boxy);
  };
  const bodyFloor = (x: number) => car.sill + car.lift * (Math.abs(x) / car.halfLength) ** 20;
  const cabinWidth = (x: number, z: number) => {
    const rise = Math.max(0, z - cabinFloor) / 0.5;
    // The cabin gets narrower towards its front and rear ends.
    const tuck = 0.07 * Math.max(0, -1 - x, x - 0.5);
    return car.halfWidth - 0.08 - car.lean * rise - tuck / car.boxy;
  };

  // Cut across, body and cabin are rounded boxes (superellipses): the smaller the exponents, the sharper the corners.
  const bodyExponent = 0.3 / car.boxy;
  const cabinExponent = 0.2 / car.boxy;
  const bodyFlatness = 0.42;
  const cabinFlatness = 0.3;
  const heightAt = (angle: number, floor: number, top: number, flatness: number) =>
    floor + (top - floor) * Math.sin(angle) ** flatness;
  const roundedWidth = (angle: number, exponent: number) =>
    Math.sign(Math.cos(angle)) * Math.abs(Math.cos(angle)) ** exponent;

  return {
    ...car,
    cabinRear,
    cabinFront,
    deckAt: deck,
    roofAt: roof,
    /** A point of the lower body; `angle` goes from the left sill (0) over the deck to the right one (π). */
    body: (x: number, angle: number): Point3D => [
      x,
      roundedWidth(angle, bodyExponent) * bodyWidth(x),
      heightAt(angle, bodyFloor(x), deck(x), bodyFlatness),
    ],
    cabin: (x: number, angle: number): Point3D => {
      // The windscreen's line ends below the cabin's floor, which would turn the surface inside out there.
      const z = heightAt(angle, cabinFloor, Math.max(cabinFloor, roof(x)), cabinFlatness);
      return [x, roundedWidth(angle, cabinExponent) * cabinWidth(x, z), z];
    },
    /** A point of the lower body's side at a height. */
    flank: (x: number, z: number, side: number): Point3D => {
      const share = Math.max(0, Math.min(1, (z - bodyFloor(x)) / (deck(x) - bodyFloor(x))));
      const angle = Math.asin(share ** (1 / bodyFlatness));
      return [x, side * Math.cos(angle) ** bodyExponent * bodyWidth(x), z];
    },
    /** A point of the cabin's side at a height. */
    pane: (x: number, z: number, side: number): Point3D => {
      const share = Math.max(0, Math.min(1, (z - cabinFloor) / (roof(x) - cabinFloor)));
      const angle = Math.asin(share ** (1 / cabinFlatness));
      return [x, side * Math.cos(angle) ** cabinExponent * cabinWidth(x, z), z];
    },
    /** A point of windscreen, roof or rear window; `share` runs from the left edge (1) to the right one (-1). */
    crown: (x: number, share: number): Point3D => {
      const angle = Math.acos(Math.sign(share) * Math.abs(share) ** (1 / cabinExponent));
      const z = heightAt(angle, cabinFloor, roof(x), cabinFlatness);
      return [x, share * cabinWidth(x, z), z];
    },
  };
}
export type BodyShape = ReturnType<typeof createBody>;
