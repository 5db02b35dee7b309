import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVDivider } from '../KVDivider';
import { useResponsiveStyle } from '../useResponsiveStyle';
import { AgreementItem, type AgreementItemProps } from './AgreementItem';
import type { PolicyPage } from './policyPages';
import { useTermsNavigation } from './useTermsNavigation';

export type AgreementEntry<Id extends PolicyPage = PolicyPage> = {
  /** Also the key of the agreement's page in `policyPages`. Without an id, the row has no page and its box stays empty. */
  id?: Id;
  text: string;
  /** The page's title, where it differs from the text. */
  title?: string;
  isRequired?: boolean;
};

export type AgreementSectionProps<Id extends PolicyPage> = {
  agreementList: readonly AgreementEntry<Id>[];
  checkedItemList: readonly Id[];
  isAllChecked?: boolean;
  onPressAgreement: (id: Id) => unknown;
  /** Called by the row that agrees to all; without it there is no such row. */
  onPressAllAgreement?: () => unknown;
  allText?: string;
  /** Called in place of opening the agreement's page. */
  onPressMore?: (id: Id) => unknown;
  containerStyle?: StyleProp<ViewStyle>;
  /** Content below the rows. */
  children?: ReactNode;
} & Pick<AgreementItemProps<Id>, 'textStyle' | 'isTextPressable'>;

/** Agreements with a box and a page each. `useCheckBoxGroup` keeps the checked ones. */
export function AgreementSection<Id extends PolicyPage>(props: AgreementSectionProps<Id>) {
  const {
    agreementList,
    checkedItemList,
    isAllChecked,
    onPressAgreement,
    onPressAllAgreement,
    allText = '약관 전체동의',
    onPressMore,
    textStyle,
    isTextPressable,
    containerStyle,
    children,
  } = props;
  const { navigateTermsByType } = useTermsNavigation();
  const { gray50, gray100, adjustScale, basePadding } = useResponsiveStyle();
  return (
    <View
      style={[
        { backgroundColor: gray50, paddingHorizontal: basePadding, paddingVertical: adjustScale(24) },
        containerStyle,
      ]}
    >
      {onPressAllAgreement && (
        <>
          <AgreementItem
            text={allText}
            textStyle={{ size: 'b4', weight: '600' }}
            isTextPressable={isTextPressable}
            checked={isAllChecked}
            onPressCheck={() => onPressAllAgreement()}
          />
          <KVDivider size={1} color={gray100} containerStyle={{ marginVertical: adjustScale(4) }} />
        </>
      )}
      {agreementList.map(({ id, text, title = text, isRequired }) => (
        <AgreementItem
          key={id ?? text}
          {...{ id, text, isRequired, textStyle, isTextPressable }}
          checked={id !== undefined && checkedItemList.includes(id)}
          onPressCheck={() => id && onPressAgreement(id)}
          onPressMore={() => id && (onPressMore ? onPressMore(id) : navigateTermsByType(id, title))}
        />
      ))}
      {children}
    </View>
  );
}
