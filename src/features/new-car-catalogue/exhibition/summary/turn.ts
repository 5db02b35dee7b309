/** Pictures of a whole round. */
export const FRAMES = 18;

/** In degrees: a drag over the whole window turns the car once around. */
export const turnedBy = (distance: number, windowWidth: number) => (distance * 180) / (windowWidth / 2);

/** Which picture shows the car from there; angles have no end on either side. */
export const frameAt = (angle: number) => Math.floor((((angle % 360) + 360) % 360) / (360 / FRAMES));
