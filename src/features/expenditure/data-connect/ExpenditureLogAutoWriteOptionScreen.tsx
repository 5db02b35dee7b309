import { View } from 'react-native';
import { KVDivider } from '@/design-system/KVDivider';
import { KVIcon } from '@/design-system/KVIcon';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useAutoWrite } from '../auto-entry/useAutoWrite';
import { EXPENDITURE_LOG_AUTO_WRITE_OPTION_LIST } from './modes';

export default function ExpenditureLogAutoWriteOptionScreen() {
  const { autoWriteTypeSetting, setAutomationType } = useAutoWrite();
  const { gray100, gray500, green50 } = useKVTheme();
  const { adjustScale, basePadding } = useKVStyles();
  return (
    <SubScreenView>
      {EXPENDITURE_LOG_AUTO_WRITE_OPTION_LIST.map(({ id, title, description }) => {
        const isChosen = id === autoWriteTypeSetting;
        return (
          <KVPressable
            key={id}
            accessibilityRole="radio"
            aria-checked={isChosen}
            onPress={() => setAutomationType(id)}
            style={{
              flexDirection: 'row',
              alignItems: 'center',
              gap: adjustScale(12),
              paddingHorizontal: basePadding,
              paddingVertical: adjustScale(16),
              backgroundColor: isChosen ? green50 : undefined,
            }}
          >
            <View style={{ flex: 1, gap: adjustScale(4) }}>
              <KVText b4 weight="600">
                {title}
              </KVText>
              <KVText b5 color={gray500}>
                {description}
              </KVText>
            </View>
            {isChosen && <KVIcon icon="icon-check-green-24" />}
          </KVPressable>
        );
      })}
      <KVDivider size={1} color={gray100} />
    </SubScreenView>
  );
}
