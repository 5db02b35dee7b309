import { Component, type ReactNode } from 'react';
import { KVEmptyContents } from '@/design-system/KVEmptyContents';
import { launchScreen } from '@/platform/launchScreen';

/**
 * Catches the errors that `ScreenGuard` cannot, since they arise around the screens. Otherwise the window would stay
 * blank, or the app would end.
 */
export class AppGuard extends Component<{ children: ReactNode }> {
  override state = { failed: false };
  static getDerivedStateFromError = () => ({ failed: true });

  /** At the start, the launch screen would cover the message. */
  override componentDidCatch() {
    launchScreen.hide().catch(() => {});
  }

  override render() {
    if (!this.state.failed) return this.props.children;
    return (
      <KVEmptyContents
        hasFailed
        emptyIcon="icon-info-80"
        emptyTitle="앱을 열지 못했어요"
        emptyDescription="잠시 후 다시 시도해 주세요."
        buttonTitle="다시 시도"
        onButtonPress={() => this.setState({ failed: false })}
      />
    );
  }
}
