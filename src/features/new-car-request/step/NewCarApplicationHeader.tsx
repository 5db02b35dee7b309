import type { KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';
import { QuitHeader } from '@/design-system/QuitHeader';
import type { RequestKind } from '../routes';
import { requestDrafts } from './drafts';
import { leaveWizard } from './leaveWizard';
import { brandTypeOf, serviceTypeOf, useWizardEvents } from './useWizardEvents';

type Props = Pick<KVNavigationHeaderProps, 'navigation' | 'options' | 'hasGoBack'> & {
  step: 'brand' | 'model' | 'grade' | 'color' | 'features' | 'paymentInfo';
  kind: RequestKind;
};

/** The header of the steps. Its close button leaves the whole request, after a question to the user. */
export function NewCarApplicationHeader({ step, kind, ...header }: Props) {
  const { send } = useWizardEvents(kind);
  const buyCarService_type = serviceTypeOf(kind);
  return (
    <QuitHeader
      {...header}
      isConsulting={kind.requestType === 'consulting'}
      onClosePress={() =>
        send('NEW_CAR_QUIT_CLICK', {
          exit_Point: step,
          carBrand_Type: brandTypeOf(kind.isDomestic),
          buyCarService_type,
        })
      }
      onQuit={() => {
        leaveWizard();
        requestDrafts.delete(kind.requestKey);
        send('NEW_CAR_QUOTE_REQUEST_SERVICE_EXIT_CLICK', { buyCarService_type });
      }}
    />
  );
}
