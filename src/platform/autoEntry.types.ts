/** A notification that another app has posted. */
export type PostedNotice = { app: string; title: string; text: string; time: number };

/** Reading payment notices: Android only; elsewhere nothing is available and nothing runs. */
export type AutoEntry = {
  readonly available: boolean;
  noticeAccess(): Promise<boolean>;
  openNoticeAccessPage(): Promise<void>;
  /** The task also runs in a process that never shows a screen. */
  onNotice(task: (notice: PostedNotice) => Promise<void>): void;
  isRunning(): Promise<boolean>;
  start(): Promise<void>;
  stop(): Promise<void>;
};
