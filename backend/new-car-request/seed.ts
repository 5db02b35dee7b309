/** The numbers that were sent to buyers' phones, in the order of their ids from 1. */
export const seedNewCarRequest = () => ({ codes: [] as { code: string; at: number }[] });
