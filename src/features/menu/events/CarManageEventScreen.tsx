import { returnTo } from '@/core/navigation';
import { KVImage } from '@/design-system/KVImage';
import { EventPage } from './EventPage';

export default function CarManageEventScreen() {
  return (
    <EventPage buttonText="차량관리 시작하기" onPress={() => returnTo('MainBottomTab', { screen: 'CarManageTab' })}>
      <KVImage img="car-manage-screen-img" fullWidth aspectRatio={375 / 2320} />
    </EventPage>
  );
}
