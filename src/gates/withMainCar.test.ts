import { navigator } from '@/core/navigation';
import { world } from '../../test/world';
import { withMainCar } from './withMainCar';

test.each([
  ['stays', 'CarManageTab', 1],
  ['goes to another tab', 'GNBTab', 0],
])('a tap waits for the cars while the user %s (%s): its screen opens %i times', async (_, nextTab, openCount) => {
  let key = 'CarManageTab';
  jest.spyOn(navigator, 'current', 'get').mockReturnValue({ getCurrentRoute: () => ({ key }) } as never);
  await world.signIn();
  const open = jest.fn();
  const opening = withMainCar(open);
  key = nextTab;
  await opening;
  expect(open).toHaveBeenCalledTimes(openCount);
});
