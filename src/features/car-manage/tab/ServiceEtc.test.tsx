import { act, fireEvent, render, screen } from '@testing-library/react-native';
import * as navigation from '@/core/navigation';
import { SignRequiredModal } from '@/gates/SignRequiredModal';
import { trackers } from '@/platform/trackers';
import { withQueryClient } from '../../../../test/withQueryClient';
import { world } from '../../../../test/world';
import { ServiceEtc } from './ServiceEtc';

test('a tap on a service sends its event, if it has one, and opens the service or the sign-in that it needs', async () => {
  // The user is signed out: the insurance opens all the same, the car wash does not.
  await world.enter();
  const recordStep = jest.fn();
  jest.spyOn(trackers.product, 'track').mockImplementation(async (name) => recordStep('event', name));
  jest.spyOn(navigation, 'push').mockImplementation((name) => recordStep('open', name));
  jest.spyOn(SignRequiredModal, 'open').mockImplementation((title) => recordStep('sign in', title));
  const row = { icon: 'icon-car-24', navigationType: 'screen' } as const;
  render(
    <ServiceEtc
      serviceList={[
        { ...row, menuText: '자동차 보험', navigationId: 'VehicleInsurance' },
        { ...row, menuText: '방문 세차', navigationId: 'WashService', actionEvent: 'CLICK_CARMANAGE_VISITWASH' },
      ]}
    />,
    withQueryClient,
  );
  for (const name of ['자동차 보험', '방문 세차']) {
    await act(async () => fireEvent.press(screen.getByRole('button', { name })));
  }
  expect(recordStep.mock.calls).toEqual([
    ['open', 'VehicleInsurance'],
    ['event', 'click_carManage_visitWash'],
    ['sign in', '서비스 이용을 위해 로그인해주세요'],
  ]);
});
