import type { AutoEntry } from './autoEntry.types';
import { outside, phone, record } from './simulatedPhone';

let isRunning = false;

export const autoEntry: AutoEntry = {
  get available() {
    return phone.system.os === 'android';
  },
  noticeAccess: async () => phone.noticeAccess,
  async openNoticeAccessPage() {
    record.opened.push('notice-access-settings:');
  },
  onNotice(task) {
    outside.notice = task;
  },
  isRunning: async () => isRunning,
  async start() {
    isRunning = true;
  },
  async stop() {
    isRunning = false;
  },
};
