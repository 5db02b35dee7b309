import { View } from 'react-native';
import { ChoiceRow } from '@/design-system/ChoiceRow';
import { KVDivider } from '@/design-system/KVDivider';
import { KVText } from '@/design-system/KVText';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { useAutoWrite } from '../auto-entry/useAutoWrite';
import { EXPENDITURE_LOG_AUTO_WRITE_OPTION_LIST } from './modes';

export default function ExpenditureLogAutoWriteOptionScreen() {
  const { autoWriteTypeSetting, setAutomationType } = useAutoWrite();
  const { gray100, gray500, adjustScale } = useResponsiveStyle();
  return (
    <SubScreenView>
      {EXPENDITURE_LOG_AUTO_WRITE_OPTION_LIST.map(({ id, title, description }) => (
        <ChoiceRow
          key={id}
          accessibilityRole="radio"
          isSelected={id === autoWriteTypeSetting}
          onPress={() => setAutomationType(id)}
          style={{ paddingVertical: adjustScale(16) }}
        >
          <View style={{ flex: 1, gap: adjustScale(4) }}>
            <KVText b4 weight="600">
              {title}
            </KVText>
            <KVText b5 color={gray500}>
              {description}
            </KVText>
          </View>
        </ChoiceRow>
      ))}
      <KVDivider size={1} color={gray100} />
    </SubScreenView>
  );
}
