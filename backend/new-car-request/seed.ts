/** `codes`: the codes that were sent by SMS. The id of a code is its place in the list, counted from 1. */
export const seedNewCarRequest = () => ({ codes: [] as { code: string; at: number }[] });
