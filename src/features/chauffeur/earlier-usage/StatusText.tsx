import { KVText, type TextSize } from '@/design-system/KVText';
import { useKVTheme } from '@/design-system/theme';
import { CHAUFFEUR_STATUS } from './serviceHistory';

/** "완료 ・ 2024.05.18 토": the status of a ride, as the server writes it, and the time of the ride. */
export function StatusText({ status, time, size }: { status: string; time: string; size: TextSize }) {
  const { gray400, gray700, gray500, green500 } = useKVTheme();
  const colors: Record<string, string> = { [CHAUFFEUR_STATUS.COMPLETE]: gray700, [CHAUFFEUR_STATUS.CANCEL]: gray400 };
  return (
    <KVText size={size} color={gray500}>
      <KVText size={size} weight="600" color={colors[status] ?? green500}>
        {status}
      </KVText>
      {` ・ ${time}`}
    </KVText>
  );
}
