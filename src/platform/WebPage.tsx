import { WebView } from 'react-native-webview';

/** A page of the web inside the app. */
export const WebPage = ({ url }: { url: string }) => <WebView source={{ uri: url }} style={{ flex: 1 }} />;
