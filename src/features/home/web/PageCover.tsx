import { StyleSheet, View } from 'react-native';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { Loading } from '@/design-system/Loading';
import { useKVTheme } from '@/design-system/theme';

type Props = {
  /** "refused": an address that the app does not open. */
  state: 'loading' | 'failed' | 'refused';
  onRetry: () => void;
  /** Stands in for the page's own back button, which has not come. */
  onLeave?: () => void;
  /** Something lies over the page's lower part. */
  isBelowSheet?: boolean;
};

/** What the highest sheet leaves of the smallest screen, with its message in the middle. */
const FREE = '44%';

/** Lies over a web page that cannot be seen yet, or not at all. */
export function PageCover({ state, onRetry, onLeave, isBelowSheet = false }: Props) {
  const { white } = useKVTheme();
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: white }]}>
      {onLeave && (
        <KVNavigationHeader navigation={{ goBack: onLeave }} options={{}} containerStyle={{ paddingTop: 0 }} />
      )}
      <View style={{ flex: 1, maxHeight: isBelowSheet ? FREE : undefined }}>
        {state === 'loading' ? (
          <Loading />
        ) : (
          <KVEmptyContents
            hasFailed
            emptyTitle="페이지를 열지 못했어요"
            emptyDescription={state === 'failed' ? '잠시 후 다시 시도해 주세요.' : '앱에서 열 수 없는 주소예요.'}
            buttonTitle={state === 'failed' ? '다시 시도' : undefined}
            onButtonPress={onRetry}
            style={{ backgroundColor: white }}
          />
        )}
      </View>
    </View>
  );
}
