import type { QuickConsultingRequest } from '@/features/new-car-catalogue/quick-consulting/quickConsultingApi';

type Bookmark = { id: number; accountId: number; gradeId: number };

export const seedNewCarCatalogue = () => ({
  /** Newest first. */
  bookmarks: [] as Bookmark[],
  quickConsultings: [] as QuickConsultingRequest[],
});
