import { View } from 'react-native';
import { push } from '@/core/navigation';
import { KVIconButton } from '@/design-system/KVIconButton';
import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';
import { useKVTheme } from '@/design-system/theme';

/** The header of the history, with a button to the user's reviews. */
export function NewCarHistoryHeader(props: KVNavigationHeaderProps) {
  const { gray100, gray900 } = useKVTheme();
  return (
    <View style={{ borderBottomWidth: 1, borderColor: gray100 }}>
      <KVNavigationHeader
        {...props}
        options={{ title: '신청 내역' }}
        rightComponent={
          <KVIconButton
            icon="icon-conversation-24"
            color={gray900}
            label="후기관리"
            onPress={() => push('NewCarMyReview')}
          />
        }
      />
    </View>
  );
}
