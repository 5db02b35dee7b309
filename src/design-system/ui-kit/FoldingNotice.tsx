import { View } from 'react-native';
import { KVIcon } from '../KVIcon';
import { KVPressable } from '../KVPressable';
import { KVText } from '../KVText';
import { useResponsiveStyle } from '../useResponsiveStyle';
import { ListItem } from './ListItem';

type Props = {
  title: string;
  lineList: readonly string[];
  /** Numbers before the lines, in place of dots. */
  isNumbered?: boolean;
  isOpen: boolean;
  onPress: () => unknown;
};

/** Notes on a request, which unfold below their title. */
export function FoldingNotice({ title, lineList, isNumbered = false, isOpen, onPress }: Props) {
  const { gray300, adjustScale } = useResponsiveStyle();
  return (
    <View style={{ paddingVertical: adjustScale(8) }}>
      <KVPressable aria-expanded={isOpen} onPress={onPress} style={{ flexDirection: 'row', alignItems: 'center' }}>
        <KVText b5 weight="400" containerStyle={{ flexShrink: 1 }}>
          {title}
        </KVText>
        <KVIcon icon={isOpen ? 'icon-caret-up-24' : 'icon-caret-down-24'} color={gray300} />
      </KVPressable>
      {isOpen && (
        <View style={{ gap: adjustScale(4), paddingTop: adjustScale(8), paddingBottom: adjustScale(12) }}>
          {lineList.map((text, index) => (
            <ListItem
              key={text}
              text={text}
              mark={isNumbered ? `${index + 1}.` : undefined}
              size="dt1"
              weight="400"
              color="gray500"
            />
          ))}
        </View>
      )}
    </View>
  );
}
