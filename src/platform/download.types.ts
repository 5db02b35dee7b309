export type Download = { save(address: string, name: string): Promise<void> };
