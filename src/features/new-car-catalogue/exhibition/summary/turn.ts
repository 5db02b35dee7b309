/** Number of pictures for a full turn of the car. */
export const FRAME_COUNT = 18;

/** The angle in degrees for a drag: one over the whole window turns the car once around. */
export const dragAngle = (distance: number, windowWidth: number) => (distance * 360) / windowWidth;

/** The picture for an angle, which may be negative or more than a full turn. */
export const frameAt = (angle: number) => Math.floor((((angle % 360) + 360) % 360) / (360 / FRAME_COUNT));
