import type { Download } from './download.types';
import { record } from './simulatedPhone';

export const download: Download = {
  async save(address, name) {
    const reply = await fetch(address);
    if (!reply.ok) throw new Error(`${address} answers ${reply.status}`);
    const anchor = document.createElement('a');
    anchor.href = URL.createObjectURL(await reply.blob());
    anchor.download = name;
    anchor.click();
    // The browser reads the file only after the click.
    setTimeout(() => URL.revokeObjectURL(anchor.href), 60_000);
    record.saved.push({ address, name });
  },
};
