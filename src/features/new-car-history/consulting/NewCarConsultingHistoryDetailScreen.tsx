import { useEffect } from 'react';
import { useUser } from '@/core/atoms';
import type { ScreenProps } from '@/core/navigation';
import { DEFAULT_SIGN_IN_TITLE } from '@/core/signInSheet';
import { useRefetchOnFocus } from '@/core/useRefetchOnFocus';
import { Loaded } from '@/design-system/Loaded';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVTheme } from '@/design-system/theme';
import { SignRequiredModal } from '@/gates/SignRequiredModal';
import { useConsultingRequest } from '../queries';
import { Consultation } from './Consultation';

/** A consultation: the car, its dealer and the user's application. */
export default function NewCarConsultingHistoryDetailScreen({ route }: ScreenProps<'NewCarConsultingHistoryDetail'>) {
  const { isSignedIn } = useUser();
  const { gray50 } = useKVTheme();
  const request = useConsultingRequest(Number(route.params.consultingRequestId));
  // The ground of the content goes on below it, that of the button does not.
  const isOpenBelow = !!request.data && request.data.consulting_status !== 'COMPLETE';
  useRefetchOnFocus(request, isSignedIn);
  useEffect(() => {
    if (!isSignedIn) SignRequiredModal.open(DEFAULT_SIGN_IN_TITLE);
  }, [isSignedIn]);
  return (
    <SubScreenView style={isOpenBelow && { backgroundColor: gray50 }}>
      <Loaded query={request} what="상담 내역을">
        {(loaded) => <Consultation request={loaded} />}
      </Loaded>
    </SubScreenView>
  );
}
