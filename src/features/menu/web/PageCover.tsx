import { StyleSheet, View } from 'react-native';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { KVNavigationHeader } from '@/design-system/KVNavigationHeader';
import { Loading } from '@/design-system/Loading';
import { useKVTheme } from '@/design-system/theme';

type Props = {
  /** "refused": an address that the app does not open. */
  state: 'loading' | 'failed' | 'refused';
  onRetry: () => void;
  /** The back button, for a page that would have brought its own. */
  onLeave?: () => void;
  /** True if a sheet lies over the page's lower part. */
  isBelowSheet?: boolean;
};

/** The part of the smallest screen that the highest sheet leaves free. The message stands in the middle of it. */
const FREE_HEIGHT = '44%';

/** Covers a web page that is loading or has failed. */
export function PageCover({ state, onRetry, onLeave, isBelowSheet = false }: Props) {
  const { white } = useKVTheme();
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: white }]}>
      {onLeave && <KVNavigationHeader navigation={{ goBack: onLeave }} containerStyle={{ paddingTop: 0 }} />}
      <View style={{ flex: 1, maxHeight: isBelowSheet ? FREE_HEIGHT : undefined }}>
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
