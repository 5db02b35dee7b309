import { useAnalytics, useOpeningEvent } from '@/api/analytics/useAnalytics';
import type { ScreenProps } from '@/core/navigation';
import { QuitHeader } from '@/design-system/QuitHeader';
import { saleCarDrafts } from './drafts';

type Props = {
  navigation: ScreenProps<'NewCarImmediatelyForm'>['navigation'];
  options: { title?: string };
  carId: number;
};

/** The X leads back to where the user found the car: the tabs or the list of models in stock. */
export function NewCarImmediatelyFormHeader({ navigation, options, carId }: Props) {
  const { sendEvent } = useAnalytics();
  // In spite of its name, the event counts openings, not presses of the back button.
  useOpeningEvent('NEW_CAR_IMMEDIATELY_FORM_BACK_CLICK');
  return (
    <QuitHeader
      navigation={navigation}
      options={options}
      isConsulting
      onQuit={() => {
        const { routes, index } = navigation.getState();
        sendEvent('NEW_CAR_IMMEDIATELY_FORM_EXIT_CLICK');
        saleCarDrafts.delete(carId);
        if (routes[index - 1]?.name === 'MainBottomTab') navigation.popToTop();
        else navigation.popTo('NewCarImmediatelyCar');
      }}
    />
  );
}
