import type { AutoEntry } from './autoEntry.types';
import { phone, phoneEvents, record } from './simulatedPhone';

let isRunning = false;

export const autoEntry: AutoEntry = {
  get isAvailable() {
    return phone.system.os === 'android';
  },
  hasNoticeAccess: async () => phone.hasNoticeAccess,
  async openNoticeAccessPage() {
    record.opened.push('notice-access-settings:');
  },
  async reconnectListener() {},
  onNotice(task) {
    phoneEvents.notice = task;
  },
  isRunning: async () => isRunning,
  async start() {
    isRunning = true;
  },
  async stop() {
    isRunning = false;
  },
};
