import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { Children, Component, type ReactNode } from 'react';
import { NotLoadedLine } from './NotLoaded';

type Props = { children: ReactNode; isOnDark?: boolean };

class SectionGuard extends Component<Props & { client: QueryClient }> {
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
    // The section's own data are among what nobody shows now: kept, they would fail it again.
    this.props.client.removeQueries({ predicate: (query) => query.getObserversCount() === 0 });
    this.drawAgain();
    return this.props.client.refetchQueries({ type: 'active' }, { cancelRefetch: false });
  };

  override render() {
    if (!this.state.failed) return this.props.children;
    return <NotLoadedLine onRetry={this.retry} isOnDark={this.props.isOnDark} style={{ padding: 20 }} />;
  }
}

/** The parts of a page that fail by themselves: one that cannot be drawn offers another try in its own place. */
export function Sections({ children, isOnDark }: Props) {
  const client = useQueryClient();
  return Children.map(children, (section) => (
    <SectionGuard client={client} isOnDark={isOnDark}>
      {section}
    </SectionGuard>
  ));
}
