/** `codes`: the codes that were sent by SMS. The id of the first one is 1. */
export const seedNewCarRequest = () => ({ codes: [] as { code: string; at: number }[] });
