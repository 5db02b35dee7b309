import { people } from '../worlds';

type Rider = { accountId: number; uid: string; authKey: string; latestStatus: string | null };

/** Those who have agreed to the chauffeur's terms. */
export const seedChauffeur = () => ({
  riders: [
    { accountId: people.minjun, uid: 'da-1001', authKey: 'chauffeur-key-1001', latestStatus: 'COMPLETE_PAYMENT' },
  ] as Rider[],
});
