import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import * as navigation from '@/core/navigation';
import { KVCheckBox } from '../KVCheckBox';
import { KVStyles } from '../scaling';
import { AgreementSection } from './AgreementSection';
import { PrivacyConsents } from './PrivacyConsents';
import { useCheckBoxGroup } from './useCheckBoxGroup';

const AGREEMENTS = [
  { id: 'privacy', text: '개인정보 동의', title: '개인정보 처리방침', isRequired: true },
  { id: 'marketing', text: '마케팅 동의' },
  { text: '안내만 하는 줄' },
] as const;

describe('useCheckBoxGroup', () => {
  const itemList = [{ id: 'a', isRequired: true }, { id: 'b' }, { id: 'c' }];
  const group = (props?: object) => renderHook(() => useCheckBoxGroup<string>({ itemList, ...props })).result;

  test('lists the ids in the order of checking, also after two checks in one render; "all" takes the order of `itemList`', () => {
    const onChange = jest.fn();
    const hook = group({ onChange });
    act(() => {
      hook.current.handleCheck('c');
      hook.current.handleCheck('b');
    });
    expect(hook.current).toMatchObject({
      checkedItemList: ['c', 'b'],
      isAllChecked: false,
      isRequiredAllChecked: false,
    });
    act(() => hook.current.handleCheckAll());
    expect(hook.current).toMatchObject({
      checkedItemList: ['a', 'b', 'c'],
      isAllChecked: true,
      isRequiredAllChecked: true,
    });
    act(() => hook.current.handleCheck('b'));
    act(() => hook.current.handleCheck('b'));
    expect(hook.current.checkedItemList).toEqual(['a', 'c', 'b']);
    act(() => hook.current.handleCheckAll());
    expect(onChange).toHaveBeenLastCalledWith([]);
    expect(onChange).toHaveBeenCalledTimes(6);
  });

  test('an empty group counts as all checked, one without required boxes as complete', () => {
    expect(group({ itemList: [] }).current.isAllChecked).toBe(true);
    expect(group({ itemList: [{ id: 'b' }] }).current).toMatchObject({
      isAllChecked: false,
      isRequiredAllChecked: true,
    });
  });
});

test('in AgreementSection a tap on the box checks it, one on the arrow opens the page, one on the text does nothing', () => {
  const push = jest.spyOn(navigation, 'push').mockImplementation(() => {});
  const onPressAgreement = jest.fn();
  const section = { agreementList: AGREEMENTS, checkedItemList: ['marketing'], onPressAgreement } as const;
  const { rerender } = render(<AgreementSection {...section} />);
  expect(screen.queryByText('약관 전체동의')).toBeNull();
  expect(screen.getByRole('checkbox', { checked: true })).toHaveProp('accessibilityLabel', '마케팅 동의');

  fireEvent.press(screen.getByText('(필수) 개인정보 동의'));
  fireEvent.press(screen.getByRole('checkbox', { name: '안내만 하는 줄' }));
  expect(onPressAgreement).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('checkbox', { name: '(필수) 개인정보 동의' }));
  expect(onPressAgreement.mock.calls).toEqual([['privacy']]);

  expect(screen.getAllByRole('button')).toHaveLength(2);
  for (const link of screen.getAllByRole('button')) fireEvent.press(link);
  const page = {
    uri: expect.stringMatching(/\/terms\/privacy$/),
    title: '개인정보 처리방침',
    hasHeader: true,
    hasLoading: false,
  };
  expect(push.mock.calls).toEqual([
    ['CommonWebView', page],
    ['CommonWebView', expect.objectContaining({ title: '마케팅 동의' })],
  ]);

  const onPressAllAgreement = jest.fn();
  rerender(<AgreementSection {...section} isAllChecked {...{ onPressAllAgreement }} />);
  fireEvent.press(screen.getByRole('checkbox', { name: '약관 전체동의', checked: true }));
  // Its text has no page to open.
  fireEvent.press(screen.getByText('약관 전체동의'));
  expect(onPressAllAgreement.mock.calls).toEqual([[], []]);
});

test('in PrivacyConsents a tap on a text only opens its page, and one on a box only checks it', () => {
  const calls: string[] = [];
  const record = (name: string) => () => calls.push(name);
  render(
    <PrivacyConsents
      agreementList={[
        { id: 'privacy', text: '수집 동의' },
        { id: 'privacy3rd', text: '제공 동의' },
      ]}
      isAllCheck={false}
      isPrivacyCheck={false}
      isPrivacy3rdCheck
      onPressAll={record('all')}
      onPressPrivacy={record('first')}
      onPressPrivacy3rd={record('second')}
      onPressMore={(id) => calls.push(`page of ${id}`)}
    />,
  );
  expect(screen.getByRole('checkbox', { checked: true })).toHaveProp('accessibilityLabel', '제공 동의');
  for (const text of ['약관 전체동의', '수집 동의', '제공 동의']) fireEvent.press(screen.getByText(text));
  // "약관 전체동의" has no page: a tap on this text checks all.
  expect(calls.splice(0)).toEqual(['all', 'page of privacy', 'page of privacy3rd']);
  for (const box of screen.getAllByRole('checkbox')) fireEvent.press(box);
  expect(calls).toEqual(['all', 'first', 'second']);
});

test.each([
  [{}, 18],
  [{ b4: true }, 16],
  [{ size: 'b5' }, 14],
] as const)('a check box with the text size %j has a label of %i design points', (size, points) => {
  render(<KVCheckBox text="법인카드" {...size} />);
  expect(screen.getByText('법인카드')).toHaveStyle({ fontSize: KVStyles().adjustScale(points) });
});
