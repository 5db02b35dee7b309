import type { KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';
import { QuitHeader } from '@/design-system/QuitHeader';
import type { Wish } from '../routes';
import { leaveWizard } from './leaveWizard';
import { brandTypeOf, serviceTypeOf, useWizardEvents } from './useWizardEvents';

type Props = Pick<KVNavigationHeaderProps, 'navigation' | 'options' | 'hasGoBack'> & {
  step: 'brand' | 'model' | 'grade' | 'color' | 'features' | 'paymentInfo';
  wish: Wish;
};

/** The header of the steps. The cross leaves the whole request, after a question. */
export function NewCarApplicationHeader({ step, wish, ...header }: Props) {
  const { send } = useWizardEvents(wish);
  const buyCarService_type = serviceTypeOf(wish);
  return (
    <QuitHeader
      {...header}
      isConsulting={wish.requestType === 'consulting'}
      onClosePress={() =>
        send('NEW_CAR_QUIT_CLICK', {
          exit_Point: step,
          carBrand_Type: brandTypeOf(wish.isDomestic),
          buyCarService_type,
        })
      }
      onQuit={() => {
        leaveWizard();
        send('NEW_CAR_QUOTE_REQUEST_SERVICE_EXIT_CLICK', { buyCarService_type });
      }}
    />
  );
}
