import { fireEvent, screen } from '@testing-library/react-native';
import { KVBottomSheet } from '@/design-system/KVBottomSheet';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { createScreenOpener, routeNames, screenWith } from '../../test/createScreenOpener';

const Broken = () => {
  throw new Error('no such car');
};
function ScreenWithBrokenSheet() {
  const picker = useBottomSheet();
  return (
    <>
      <KVPressable onPress={picker.openSheet}>
        <KVText>차량 선택</KVText>
      </KVPressable>
      <KVBottomSheet {...picker.sheet}>
        <Broken />
      </KVBottomSheet>
    </>
  );
}
const open = createScreenOpener({ BookmarkList: screenWith(ScreenWithBrokenSheet) });

test('a sheet that cannot be drawn costs only its screen, which can be tried again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await open('BookmarkList');
  fireEvent.press(await screen.findByText('차량 선택'));
  expect(await screen.findByText('화면을 열지 못했어요')).toBeTruthy();
  expect(routeNames()).toEqual(['MainBottomTab', 'BookmarkList']);
  fireEvent.press(screen.getByText('다시 시도'));
  expect(await screen.findByText('차량 선택')).toBeTruthy();
});
