import { Component, type ReactNode, Suspense } from 'react';
import { View } from 'react-native';
import { goBack, navigator } from '@/core/navigation';
import { KVButton } from '@/design-system/KVButton';
import { KVText } from '@/design-system/KVText';
import { Spinner } from '@/design-system/Spinner';
import { SubScreenView } from '@/design-system/SubScreenView';
import { resetRoutesToTop } from '@/gates/resets';

const centred = { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 20 } as const;

const leave = () => (navigator.isReady() && navigator.canGoBack() ? goBack() : resetRoutesToTop());

/** A screen that fails leaves a short message and a way back, and the rest of the app as it is. */
export class ScreenGuard extends Component<{ children: ReactNode }> {
  override state = { failed: false };
  static getDerivedStateFromError = () => ({ failed: true });

  override render() {
    if (!this.state.failed) return <Suspense fallback={<Waiting />}>{this.props.children}</Suspense>;
    return (
      <SubScreenView>
        <View style={centred}>
          <KVText b2 weight="700">
            화면을 열지 못했어요
          </KVText>
          <KVText b5>잠시 후 다시 시도해 주세요.</KVText>
        </View>
        <KVButton text="다시 시도" onPress={() => this.setState({ failed: false })} />
        <KVButton text="돌아가기" color="#EBECF0" textColor="#374151" onPress={leave} />
      </SubScreenView>
    );
  }
}

export const Waiting = ({ hasSpinner = true }) => (
  <SubScreenView>
    <View style={centred}>{hasSpinner && <Spinner />}</View>
  </SubScreenView>
);
