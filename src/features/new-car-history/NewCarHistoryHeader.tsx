import { push } from '@/core/navigation';
import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';
import { KVPressable } from '@/design-system/KVPressable';
import { KVText } from '@/design-system/KVText';

export const NewCarHistoryHeader = (props: KVNavigationHeaderProps) => (
  <KVNavigationHeader
    {...props}
    options={{ title: '신청 내역' }}
    rightComponent={
      <KVPressable onPress={() => push('NewCarMyReview')} hitSlop={12}>
        <KVText b5>후기관리</KVText>
      </KVPressable>
    }
  />
);
