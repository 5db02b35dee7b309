import { useLayoutEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { push, type ScreenProps } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { KVImage } from '@/design-system/KVImage';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';
import { SubScreenView } from '@/design-system/SubScreenView';
import { useKVStyles } from '@/design-system/scaling';
import { useKVTheme } from '@/design-system/theme';
import { useBottomSheet } from '@/design-system/useBottomSheet';
import { OpinionSheet } from './OpinionSheet';
import { PageTitle } from './PageTitle';
import { TextBoxItem } from './TextBoxItem';

function SkipButton({ onPress }: { onPress: () => void }) {
  const { gray500 } = useKVTheme();
  return (
    <KVPressable onPress={onPress}>
      <KVText b3 weight="400" color={gray500}>
        건너뛰기
      </KVText>
    </KVPressable>
  );
}

/** A free opinion, which may be left out. */
export default function GNBUserDeactivationBugAndEtcScreen({
  navigation,
  route,
}: ScreenProps<'GNBUserDeactivationBugAndEtc'>) {
  const { reasonId } = route.params;
  const { sendEvent } = useAnalytics();
  const { adjustScale, basePadding } = useKVStyles();
  const [opinion, setOpinion] = useState('');
  const opinionSheet = useBottomSheet();

  useLayoutEffect(() => {
    const skip = () => {
      sendEvent('WITHDRAWAL_ERROR_PASS_CLICK');
      push('GNBUserDeactivationSubmit', { reasonId });
    };
    navigation.setOptions({
      header: (props) => <KVNavigationHeader {...props} rightComponent={<SkipButton onPress={skip} />} />,
    });
  }, [navigation, sendEvent, reasonId]);

  return (
    <SubScreenView>
      <ScrollView>
        <PageTitle title={'더 나은 서비스가 되도록\n의견을 들려주세요.'} hasDivider={false} />
        <KVImage
          img="voc-message"
          width={adjustScale(180)}
          height={adjustScale(164)}
          containerStyle={{ alignItems: 'center' }}
        />
        <View style={{ padding: basePadding }}>
          <TextBoxItem text={opinion} onPress={opinionSheet.openSheet} />
        </View>
      </ScrollView>
      <KVButton
        text="다음"
        disabled={opinion === ''}
        onPress={() => push('GNBUserDeactivationSubmit', { reasonId, reasonDetail: opinion })}
      />
      <OpinionSheet
        visible={opinionSheet.isVisible}
        textValue={opinion}
        placeholder="의견을 적어주세요."
        maxTextLength={300}
        onChangeText={setOpinion}
        onSavePress={() => sendEvent('WITHDRAWAL_ERROR_MESSAGE_SAVE_CLICK')}
        onClose={opinionSheet.closeSheet}
      />
    </SubScreenView>
  );
}
