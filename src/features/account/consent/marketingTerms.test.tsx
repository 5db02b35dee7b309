import { act, fireEvent, screen } from '@testing-library/react-native';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { world } from '../../../../test/world';
import { accountScreens } from '../screens';

const open = createScreenOpener(accountScreens, { as: 'minjun' });
const press = async (name: string) => {
  const button = await screen.findByRole('button', { name });
  await act(async () => fireEvent.press(button));
};

// The consent is stored in two places, by these two calls, one after the other. In both cases the error comes when only
// the first place has changed.
test.each([
  ['/api/auth/security/alim', { drop: true, acts: true }],
  ['/api/auth/account/notification-setting', { drop: true }],
])(
  'if an answer is lost, the user can press the button again to withdraw the consent: %s',
  async (path, plannedReply) => {
    await open('MarketingTerms');
    await world.next({ path, ...plannedReply });
    await press('동의 철회하기');
    expect(await screen.findByText('오류가 발생했어요')).toBeTruthy();
    await press('확인');
    await press('동의 철회하기');
    expect(await screen.findByText(/수신거부 처리완료/)).toBeTruthy();
  },
);
