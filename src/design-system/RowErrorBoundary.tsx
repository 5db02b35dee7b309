import { Component, type ReactNode } from 'react';

/** Wraps one row of a list: if the row crashes while it renders, it is left out, and the other rows stay. */
export class RowErrorBoundary extends Component<{ children: ReactNode }> {
  override state = { failed: false };
  static getDerivedStateFromError = () => ({ failed: true });
  override render() {
    return this.state.failed ? null : this.props.children;
  }
}
