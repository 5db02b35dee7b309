/** A notification of another app; `time` is when it was posted. */
export type PostedNotice = { app: string; text: string; time: number };

/** The notification of the running service, and the link that it opens. */
type ServiceNotice = { title: string; text: string; link: string };

/** Reads payment notices. Android only: elsewhere it is not available and does nothing. */
export type AutoEntry = {
  readonly available: boolean;
  noticeAccess(): Promise<boolean>;
  openNoticeAccessPage(): Promise<void>;
  /**
   * Sets the task for notices. It also runs in a process that never shows a screen: set it when the app's code loads.
   */
  onNotice(task: (notice: PostedNotice) => Promise<void>): void;
  /** The service that keeps the app's process alive. */
  isRunning(): Promise<boolean>;
  start(notice: ServiceNotice): Promise<void>;
  stop(): Promise<void>;
};
