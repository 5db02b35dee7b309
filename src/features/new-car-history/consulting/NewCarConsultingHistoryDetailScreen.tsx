import { useEffect } from 'react';
import { useUser } from '@/core/atoms';
import type { ScreenProps } from '@/core/navigation';
import { DEFAULT_SIGN_IN_TITLE } from '@/core/signInSheet';
import { useRefetchWhenSeen } from '@/core/useRefetchOnFocus';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVTheme } from '@/design-system/theme';
import { SignRequiredModal } from '@/gates/SignRequiredModal';
import { useConsultingRequest } from '../queries';
import { Consultation } from './Consultation';

/** A consultation: the car, its dealer and the user's application. */
export default function NewCarConsultingHistoryDetailScreen({ route }: ScreenProps<'NewCarConsultingHistoryDetail'>) {
  const { isSignedIn } = useUser();
  const { gray50 } = useKVTheme();
  const requestQuery = useConsultingRequest(Number(route.params.consultingRequestId));
  // A finished consultation has a white button bar at the bottom. Otherwise the grey of the content fills the screen.
  const isGreyToBottom = !!requestQuery.data && requestQuery.data.consulting_status !== 'COMPLETE';
  useRefetchWhenSeen(requestQuery, isSignedIn);
  useEffect(() => {
    if (!isSignedIn) SignRequiredModal.open(DEFAULT_SIGN_IN_TITLE);
  }, [isSignedIn]);
  return (
    <SubScreenView style={isGreyToBottom && { backgroundColor: gray50 }}>
      <QueryView query={requestQuery} errorSubject="상담내역을">
        {(request) => <Consultation request={request} />}
      </QueryView>
    </SubScreenView>
  );
}
