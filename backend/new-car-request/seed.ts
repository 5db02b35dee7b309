/** `codes`: those that were sent by SMS; the first one has the id 1. */
export const seedNewCarRequest = () => ({ codes: [] as { code: string; at: number }[] });
