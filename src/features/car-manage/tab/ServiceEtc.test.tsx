import { act, fireEvent, render, screen } from '@testing-library/react-native';
import * as navigation from '@/core/navigation';
import { SignRequiredModal } from '@/gates/SignRequiredModal';
import { trackers } from '@/platform/trackers';
import { cached } from '../../../../test/cached';
import { world } from '../../../../test/world';
import { ServiceEtc } from './ServiceEtc';

test('a service is counted if it has an event, then opens behind the gates of its shortcut', async () => {
  await world.enter();
  const seen = jest.fn();
  jest.spyOn(trackers.product, 'track').mockImplementation(async (name) => seen('counted', name));
  jest.spyOn(navigation, 'push').mockImplementation((name) => seen('open', name));
  jest.spyOn(SignRequiredModal, 'open').mockImplementation((title) => seen('sign in', title));
  const row = { icon: 'icon-car-24', navigationType: 'screen' } as const;
  render(
    <ServiceEtc
      serviceList={[
        { ...row, menuText: '자동차 보험', navigationId: 'VehicleInsurance' },
        { ...row, menuText: '방문 세차', navigationId: 'WashService', actionEvent: 'CLICK_CARMANAGE_VISITWASH' },
      ]}
    />,
    cached,
  );
  for (const name of ['자동차 보험', '방문 세차']) {
    await act(async () => fireEvent.press(screen.getByRole('button', { name })));
  }
  expect(seen.mock.calls).toEqual([
    ['open', 'VehicleInsurance'],
    ['counted', 'click_carManage_visitWash'],
    ['sign in', '서비스 이용을 위해 로그인해주세요'],
  ]);
});
