import { useRoute } from '@react-navigation/native';
import { back } from '@/platform/navigation';
import { WebPage } from '@/platform/WebPage';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { View } from '@/ui/UiKit';

/** A page of the website that has no screen of its own. */
const WebViewScreen = () => {
  const { url } = useRoute().params as { url: string };
  return (
    <View f={1} bg="black">
      <HeaderComponent onPress={() => back()} headerContainerStyle={{ position: 'absolute', zIndex: 1 }} />
      <WebPage url={url} />
    </View>
  );
};

export default WebViewScreen;
