import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { Children, Component, type ReactNode } from 'react';
import { LoadErrorLine } from './LoadError';
import { useKVStyles } from './scaling';

type Props = { children: ReactNode; isOnDark?: boolean };

class SectionErrorBoundary extends Component<Props & { client: QueryClient; padding: number }> {
  override state = { failed: false };
  static getDerivedStateFromError = () => ({ failed: true });

  stopListening = () => {};
  override componentDidCatch() {
    this.stopListening();
    this.stopListening = this.props.client.getQueryCache().subscribe((event) => {
      if (event.type === 'updated' && event.action.type === 'success') this.drawAgain();
    });
  }
  override componentWillUnmount() {
    this.stopListening();
  }

  drawAgain = () => {
    this.stopListening();
    this.setState({ failed: false });
  };
  retry = () => {
    // The crashed section no longer observes its queries. Their cached data would make it crash again.
    this.props.client.removeQueries({ predicate: (query) => query.getObserversCount() === 0 });
    this.drawAgain();
    return this.props.client.refetchQueries({ type: 'active' }, { cancelRefetch: false });
  };

  override render() {
    const { children, isOnDark, padding } = this.props;
    if (!this.state.failed) return children;
    return <LoadErrorLine onRetry={this.retry} isOnDark={isOnDark} style={{ padding }} />;
  }
}

/**
 * The sections of a page, each in an error boundary: in place of one that crashes stands "다시 시도". The section is also
 * drawn again as soon as any data have loaded: with new data it may not crash.
 */
export function Sections({ children, isOnDark }: Props) {
  const client = useQueryClient();
  const { basePadding } = useKVStyles();
  return Children.map(children, (section) => (
    <SectionErrorBoundary client={client} padding={basePadding} isOnDark={isOnDark}>
      {section}
    </SectionErrorBoundary>
  ));
}
