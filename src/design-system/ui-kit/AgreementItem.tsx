import type { StyleProp, ViewStyle } from 'react-native';
import { KVCheckBox, type KVCheckBoxProps } from '../KVCheckBox';
import { KVIcon } from '../KVIcon';
import { KVIconButton } from '../KVIconButton';
import { KVPressable } from '../KVPressable';
import { KVText, type KVTextProps } from '../KVText';
import { RowView } from '../RowView';
import { useResponsiveStyle } from '../useResponsiveStyle';

export type AgreementItemProps<Id extends string> = Omit<
  KVCheckBoxProps,
  'id' | 'text' | 'onCheck' | 'containerStyle'
> & {
  /** What the callbacks receive. A row without an id has no page, such as the one that agrees to all. */
  id?: Id;
  text: string;
  isRequired?: boolean;
  textStyle?: Omit<KVTextProps, 'children'>;
  onPressCheck: (id?: Id) => unknown;
  /** Called by the link to the agreement's page; without it there is no link. */
  onPressMore?: (id: Id) => unknown;
  /** A tap on the text opens the page too. If there is none, it checks the box, with or without this. */
  isTextPressable?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

/** An agreement with a box to check and a link to its page. Other properties go to the box. */
export function AgreementItem<Id extends string>(props: AgreementItemProps<Id>) {
  const { adjustScale, gray300 } = useResponsiveStyle();
  const { id, text, isRequired, textStyle, onPressCheck, onPressMore, isTextPressable, containerStyle, ...checkBox } =
    props;
  const label = isRequired ? `(필수) ${text}` : text;
  const openPage = id && onPressMore && (() => onPressMore(id));
  const arrow = { icon: 'icon-caret-right-24', size: 20, color: gray300 } as const;
  const textElement = (
    <KVText size="b5" {...textStyle} containerStyle={{ flexShrink: 1 }}>
      {label}
    </KVText>
  );
  return (
    <RowView gap={12} style={[{ paddingVertical: adjustScale(8) }, containerStyle]}>
      {isTextPressable || !openPage ? (
        <KVPressable
          // Without a page, a tap on the text checks the box. Screen readers and keyboards need only the box for that.
          {...(openPage
            ? { accessibilityLabel: `${text} 보기` }
            : { accessible: false, accessibilityRole: 'none', tabIndex: -1 })}
          onPress={openPage ?? (() => onPressCheck(id))}
          style={{ flex: 1, flexDirection: 'row', alignItems: 'center' }}
        >
          {textElement}
          {openPage && <KVIcon {...arrow} />}
        </KVPressable>
      ) : (
        <RowView justifyContent="flex-start" style={{ flexShrink: 1 }}>
          {textElement}
          <KVIconButton {...arrow} label={`${text} 보기`} onPress={openPage} />
        </RowView>
      )}
      <KVCheckBox accessibilityLabel={label} {...checkBox} onCheck={() => onPressCheck(id)} />
    </RowView>
  );
}
