import type { PostedNotice } from '@/platform/autoEntry.types';

/** Will keep the Android service that reads payment notices running while it is wanted; starts nothing yet. */
export const initializeForegroundService = async () => {};

/** Will turn a payment notice into an expenditure entry; leaves every notice alone yet. */
export const notificationAutoWriteTask = async (_notice: PostedNotice) => {};
