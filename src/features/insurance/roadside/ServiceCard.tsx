import { View } from 'react-native';
import type { IconKey } from '@/design-system/assetRegistry';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import type { EmergencyService } from './services';

type Props = {
  item: EmergencyService;
  selectedItem?: EmergencyService;
  icon: IconKey;
  onPress: (item: EmergencyService) => unknown;
};

/** The tile of one service. The blue tile without a title opens the rules of all services. */
export function ServiceCard({ item, selectedItem, icon, onPress }: Props) {
  const { blue50, blue500, gray50, gray900, green500, white, adjustScale } = useResponsiveStyle();
  const isSelected = item.id === selectedItem?.id;
  const unselected = item.title ? { background: gray50, color: gray900 } : { background: blue50, color: blue500 };
  const { background, color } = isSelected ? { background: green500, color: white } : unselected;
  return (
    <KVPressable
      aria-selected={isSelected}
      onPress={() => onPress(item)}
      style={{
        flex: 1,
        justifyContent: 'space-between',
        padding: adjustScale(16),
        borderRadius: adjustScale(12),
        backgroundColor: background,
      }}
    >
      <View style={{ gap: adjustScale(4) }}>
        {!!item.title && (
          <KVText weight="600" color={color}>
            {item.title}
          </KVText>
        )}
        <KVText b5 weight="500" color={color}>
          {item.description}
        </KVText>
      </View>
      <KVIcon
        icon={icon}
        size={48}
        containerStyle={{ alignSelf: 'flex-end', marginTop: adjustScale(item.title ? 12 : 20) }}
      />
    </KVPressable>
  );
}
