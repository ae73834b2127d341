import { Component, type ReactNode } from 'react';
import { crashReports } from '@/platform/crashReports';
import { ErrorFallbackScreen } from './ErrorFallbackScreen';

interface Props {
  children: ReactNode;
  /** Called before the app is built anew. */
  onReset: () => void;
}

/** Shows a way back when drawing the app has failed. React offers this to classes alone. */
export class ErrorBoundary extends Component<Props, { error: unknown }> {
  state = { error: null };

  static getDerivedStateFromError = (error: unknown) => ({ error });

  componentDidCatch(error: unknown) {
    console.error('ErrorBoundary - error', error);
    crashReports.report('ERROR - ErrorBoundary', error);
  }

  render() {
    if (this.state.error === null) return this.props.children;
    return (
      <ErrorFallbackScreen
        kind="error"
        resetError={() => {
          this.setState({ error: null });
          this.props.onReset();
        }}
      />
    );
  }
}
