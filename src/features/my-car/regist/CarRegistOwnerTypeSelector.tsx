import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { RowView } from '@/design-system/RowView';
import { type StyleValues, useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { OwnerType } from './ownerTypes';

type Props = {
  selected: OwnerType;
  ownerTypes: { ownerType: OwnerType; title: string }[];
  onTypePress: (ownerType: OwnerType) => void;
};

const createStyles = ({ adjustScale }: StyleValues) =>
  ({
    button: { flex: 1, alignItems: 'center', paddingVertical: adjustScale(10), borderRadius: adjustScale(8) },
  }) as const;

export function CarRegistOwnerTypeSelector({ selected, ownerTypes, onTypePress }: Props) {
  const { styles, green500, gray50, gray300, white } = useResponsiveStyle(createStyles);
  return (
    <RowView gap={8} accessibilityRole="radiogroup">
      {ownerTypes.map(({ ownerType, title }) => {
        const isSelected = ownerType === selected;
        return (
          <KVPressable
            key={ownerType}
            accessibilityRole="radio"
            aria-checked={isSelected}
            onPress={() => onTypePress(ownerType)}
            style={[styles.button, { backgroundColor: isSelected ? green500 : gray50 }]}
          >
            <KVText b4 weight={isSelected ? 700 : 500} color={isSelected ? white : gray300}>
              {title}
            </KVText>
          </KVPressable>
        );
      })}
    </RowView>
  );
}
