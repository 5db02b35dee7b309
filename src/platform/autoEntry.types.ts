/** A notification of another app; `time` is when it was posted. */
export type PostedNotice = { app: string; text: string; time: number };

/** What the notification of the running service says, and the link that it opens. */
type ServiceNotice = { title: string; text: string; link: string };

/** Reading payment notices: Android only; elsewhere nothing is available and nothing runs. */
export type AutoEntry = {
  readonly available: boolean;
  noticeAccess(): Promise<boolean>;
  openNoticeAccessPage(): Promise<void>;
  /** The task also runs in a process that never shows a screen: set it when the app's code loads. */
  onNotice(task: (notice: PostedNotice) => Promise<void>): void;
  /** The service that keeps the app's process alive. */
  isRunning(): Promise<boolean>;
  start(notice: ServiceNotice): Promise<void>;
  stop(): Promise<void>;
};
