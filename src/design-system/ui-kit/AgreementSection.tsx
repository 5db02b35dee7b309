import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { KVDivider } from '../KVDivider';
import { useKVStyles } from '../scaling';
import { useKVTheme } from '../theme';
import { AgreementItem, type AgreementItemProps } from './AgreementItem';
import type { PolicyPage } from './policyPages';
import { useTermsNavigation } from './useTermsNavigation';

export type AgreementEntry<Id extends PolicyPage = PolicyPage> = {
  /** Also selects the agreement's page. */
  id?: Id;
  text: string;
  /** Of the page, where it differs from the text. */
  title?: string;
  isRequired?: boolean;
};

export type AgreementSectionProps<Id extends PolicyPage> = {
  agreementList: readonly AgreementEntry<Id>[];
  checkedItemList: readonly Id[];
  isAllChecked?: boolean;
  onPressAgreement: (id: Id) => unknown;
  /** With it there is a row that agrees to all. */
  onPressAllAgreement?: () => unknown;
  allText?: string;
  /** In place of the agreement's page in the web view. */
  onPressMore?: (id: Id) => unknown;
  containerStyle?: StyleProp<ViewStyle>;
  /** Below the rows. */
  children?: ReactNode;
} & Pick<AgreementItemProps<Id>, 'textStyle' | 'isTextPressable'>;

/** Consents with a box and a page each. `useCheckBoxGroup` keeps what is checked. */
export function AgreementSection<Id extends PolicyPage>(props: AgreementSectionProps<Id>) {
  const { agreementList, checkedItemList, isAllChecked, onPressAgreement, onPressAllAgreement } = props;
  const { allText = '약관 전체동의', onPressMore, textStyle, isTextPressable, containerStyle, children } = props;
  const { navigateTermsByType } = useTermsNavigation();
  const { gray50, gray100 } = useKVTheme();
  const { adjustScale, basePadding } = useKVStyles();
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
