import { Component, type ReactNode, Suspense } from 'react';
import { View } from 'react-native';
import { goBack, navigator } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { Spinner } from '@/design-system/Spinner';
import { SubScreenView } from '@/design-system/SubScreenView';
import { resetRoutesToTop } from '@/gates/resets';

const centred = { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 20 } as const;

/** Shown in place of a screen that cannot be shown: the reason, and buttons to try again or to leave. */
const ErrorPage = ({ title, text, children }: { title: string; text: string; children?: ReactNode }) => (
  <SubScreenView>
    <KVEmptyContents
      hasFailed
      emptyIcon="icon-info-80"
      emptyTitle={title}
      emptyDescription={text}
      style={{ backgroundColor: 'transparent' }}
    />
    {children}
    <KVButton text="돌아가기" color="#EBECF0" textColor="#374151" onPress={leaveScreen} />
  </SubScreenView>
);

export const NotFoundPage = () => (
  <ErrorPage title="찾을 수 없는 화면이에요" text="주소가 잘못되었거나 사라진 내용이에요." />
);

const leaveScreen = () => (navigator.isReady() && navigator.canGoBack() ? goBack() : resetRoutesToTop());

/** Catches a screen's errors: a short message and a way back take its place, and the rest of the app stays. */
export class ScreenGuard extends Component<{ children: ReactNode }> {
  override state = { failed: false };
  static getDerivedStateFromError = () => ({ failed: true });

  override render() {
    if (!this.state.failed) return <Suspense fallback={<LoadingPage />}>{this.props.children}</Suspense>;
    return (
      <ErrorPage title="화면을 열지 못했어요" text="잠시 후 다시 시도해 주세요.">
        <KVButton text="다시 시도" onPress={() => this.setState({ failed: false })} />
      </ErrorPage>
    );
  }
}

export const LoadingPage = ({ hasSpinner = true }) => (
  <SubScreenView>
    <View style={centred}>{hasSpinner && <Spinner />}</View>
  </SubScreenView>
);
