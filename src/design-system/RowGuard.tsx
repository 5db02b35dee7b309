import { Component, type ReactNode } from 'react';

/** Stands around each row of a list: a row that cannot be drawn is left out, and the others stay. */
export class RowGuard extends Component<{ children: ReactNode }> {
  override state = { failed: false };
  static getDerivedStateFromError = () => ({ failed: true });
  override render() {
    return this.state.failed ? null : this.props.children;
  }
}
