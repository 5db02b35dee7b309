export type System = 'android' | 'ios';
/** For tests that run over what each system's native side reports. */
export const SYSTEMS: System[] = ['android', 'ios'];
