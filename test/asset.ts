/** Replaces every imported picture and font: React Native represents them as numbers. */
export default 1;
