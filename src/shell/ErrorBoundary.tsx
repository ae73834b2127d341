import { Component, type ReactNode } from 'react';
import { Platform } from 'react-native';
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
          // The browser may hold the code of an older build.
          if (Platform.OS === 'web') return location.reload();
          this.setState({ error: null });
          this.props.onReset();
        }}
      />
    );
  }
}
