import { useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useWrite } from '@/api/useWrite';
import { push, type ScreenProps } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { KVCheckBox } from '@/design-system/KVCheckBox';
import { KVText } from '@/design-system/KVText';
import { PageHeading } from '@/design-system/PageHeading';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useResponsiveStyle } from '@/design-system/useResponsiveStyle';
import { updatePosition } from '../inspectionWrites';
import { VehicleInspectBaseHeader } from '../VehicleInspectBaseHeader';
import { hasAllMainParts, mainIdsOf, subIdsOf, togglePart, withMainParts } from './positions';
import { VehicleInspectSelectPartView } from './VehicleInspectSelectPartView';

/** Asks which parts of the car are damaged. */
export default function VehicleInspectSelectPartsScreen({ navigation }: ScreenProps<'VehicleInspectSelectParts'>) {
  const [positions, setPositions] = useState(() => withMainParts(() => false));
  const latestPositions = useRef(positions);
  latestPositions.current = positions;
  const { write, isWriting } = useWrite(updatePosition);
  const { gray50, adjustScale, basePadding } = useResponsiveStyle();
  useLayoutEffect(
    () => navigation.setOptions({ header: (props) => <VehicleInspectBaseHeader {...props} color={gray50} /> }),
    [navigation, gray50],
  );
  const isEveryPartMain = hasAllMainParts(positions);
  const mainPartIds = mainIdsOf(positions);
  return (
    <SubScreenView style={{ backgroundColor: gray50 }}>
      <ScrollView contentContainerStyle={{ flexGrow: 1, padding: basePadding, gap: adjustScale(20) }}>
        <View style={{ gap: adjustScale(8) }}>
          <PageHeading>검진 부위를 선택해주세요</PageHeading>
          <KVText b4 weight="400">
            {'정확한 검진을 위해 선택한 부위는 2장,\n양옆 부위는 1장씩 촬영을 진행해요.'}
          </KVText>
        </View>
        <VehicleInspectSelectPartView
          positionState={positions}
          onSwitchPress={(position) => setPositions(togglePart(positions, position))}
        />
        <KVCheckBox
          text="전체 부위 선택"
          checked={isEveryPartMain}
          onCheck={() => setPositions(withMainParts(() => !isEveryPartMain))}
          containerStyle={{ justifyContent: 'center' }}
        />
      </ScrollView>
      <KVButton
        text="검진 부위 선택하기"
        disabled={mainPartIds.length === 0}
        isLoading={isWriting}
        onPress={() =>
          write(
            { mainParts: mainPartIds.join(','), subParts: subIdsOf(positions).join(',') },
            {
              // After a change during the request, the user stays here and sends the new selection.
              onSuccess: () => {
                if (latestPositions.current === positions) push('VehicleInspectTakePictureGuide', { positions });
              },
            },
          )
        }
      />
    </SubScreenView>
  );
}
