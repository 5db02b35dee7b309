import type { InspectionHistory } from '@/api/rest/vehicleInspection.types';
import { dayjs } from '@/core/date';

/** Hours from the server's clock to Korea's. */
const KOREA = 9;

const dayOf = ({ createdAt }: InspectionHistory) => dayjs(createdAt).add(KOREA, 'hour').format('M월 D일');

/** The estimates in the server's order. Those of one day that follow each other share a section. */
export function daySections(histories: readonly InspectionHistory[]) {
  const sections: { date: string; data: InspectionHistory[] }[] = [];
  for (const history of histories) {
    const date = dayOf(history);
    const last = sections.at(-1);
    if (last?.date === date) last.data.push(history);
    else sections.push({ date, data: [history] });
  }
  return sections;
}
