/**
 * A notification of another app. `app`: the name of its package; `time`: the notification's own time, which stays when the
 * app shows it again.
 */
export type PostedNotice = { app: string; text: string; time: number };

/** The notification of the running service, and the link that it opens. */
type ServiceNotice = { title: string; text: string; link: string };

/**
 * For payments that the app enters into the expenditure log by itself: reads the notifications of other apps. Android
 * only: elsewhere `isAvailable` is false, and the functions do nothing.
 */
export type AutoEntry = {
  readonly isAvailable: boolean;
  /** Whether the user has allowed the app to read notifications. */
  hasNoticeAccess(): Promise<boolean>;
  /** Opens the page of the system's settings on which the user allows it. */
  openNoticeAccessPage(): Promise<void>;
  /**
   * Connects the app with the notifications again: some phones do not do so after an update or after they have ended the
   * app's process. Does nothing while connected, and before Android 14.
   */
  reconnectListener(): Promise<void>;
  /**
   * Sets the task that handles each notification. The system also starts the app for it without any screen, so set the
   * task as soon as the app's code loads.
   */
  onNotice(task: (notice: PostedNotice) => Promise<void>): void;
  /** These three are about the service that keeps the app's process alive. */
  isRunning(): Promise<boolean>;
  start(notice: ServiceNotice): Promise<void>;
  stop(): Promise<void>;
};
