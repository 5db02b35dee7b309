import { Component, type ReactNode } from 'react';

/** What a row lacks costs that row only: the list around it stands. */
export class RowGuard extends Component<{ children: ReactNode }> {
  override state = { failed: false };
  static getDerivedStateFromError = () => ({ failed: true });
  override render() {
    return this.state.failed ? null : this.props.children;
  }
}
