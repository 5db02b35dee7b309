import { ScrollView } from 'react-native';
import { CONNECTED_CAR_LIST } from '@/core/constants/connectedCars';
import { push } from '@/core/navigation';
import { SubScreenView } from '@/design-system/SubScreenView';
import { withCars } from '@/gates/withMainCar';
import { EventImageWithButton } from './EventImageWithButton';

/** Links the main car if its maker takes part. Other users register a car first. */
const linkMainCar = () =>
  withCars((mainCar) => {
    if (mainCar && String(mainCar.makerId) in CONNECTED_CAR_LIST) push('GNBMyCarConnected', { selectedCar: mainCar });
    else push('CarRegistPlateInput', { additionalProcess: 'connected' });
  });

export default function ConnectedEventScreen() {
  return (
    <SubScreenView>
      <ScrollView>
        <EventImageWithButton image="connected-event-img-0" height={588} />
        <EventImageWithButton image="connected-event-img-1" height={494} />
        <EventImageWithButton
          image="connected-event-img-2"
          height={1252}
          button={{ title: '지금 커넥티드 연결하기', onPress: linkMainCar }}
        />
        <EventImageWithButton image="connected-event-img-3" height={490} />
      </ScrollView>
    </SubScreenView>
  );
}
