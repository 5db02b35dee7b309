import type { StyleProp, ViewStyle } from 'react-native';
import { KVCheckBox, type KVCheckBoxProps } from '../KVCheckBox';
import { KVIconButton } from '../KVIconButton';
import { KVText, type KVTextProps } from '../KVText';
import { RowView } from '../RowView';
import { KVStyles } from '../scaling';
import { useKVTheme } from '../theme';

export type AgreementItemProps<Id extends string> = Omit<
  KVCheckBoxProps,
  'id' | 'text' | 'onCheck' | 'containerStyle'
> & {
  /** A row without one is neither checked nor opened. */
  id?: Id;
  text: string;
  isRequired?: boolean;
  textStyle?: Omit<KVTextProps, 'children'>;
  onPressCheck: (id?: Id) => unknown;
  /** With it there is a link to the page of the agreement. */
  onPressMore?: (id: Id) => unknown;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The box alone checks, the arrow alone opens the page; what is not known here goes to the box. */
export function AgreementItem<Id extends string>(props: AgreementItemProps<Id>) {
  const { id, text, isRequired, textStyle, onPressCheck, onPressMore, containerStyle, ...checkBox } = props;
  const { gray300 } = useKVTheme();
  const label = isRequired ? `(필수) ${text}` : text;
  return (
    <RowView gap={12} style={[{ paddingVertical: KVStyles().adjustScale(8) }, containerStyle]}>
      <RowView justifyContent="flex-start" style={{ flexShrink: 1 }}>
        <KVText size="b5" {...textStyle} containerStyle={{ flexShrink: 1 }}>
          {label}
        </KVText>
        {id && onPressMore && (
          <KVIconButton
            icon="icon-caret-right-24"
            size={20}
            color={gray300}
            label={`${text} 보기`}
            onPress={() => onPressMore(id)}
          />
        )}
      </RowView>
      <KVCheckBox accessibilityLabel={label} {...checkBox} onCheck={() => onPressCheck(id)} />
    </RowView>
  );
}
