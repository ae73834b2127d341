import { back, useParams } from '@/platform/navigation';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { Colors, Image, View } from '@/ui/UiKit';

const UserImagePreview = () => (
  <View f={1} bg={Colors.BLACK_BG_BLACK}>
    <HeaderComponent onPress={() => back()} />
    <View accessible f={1} role="img" aria-label="Profile photo">
      <Image uri={useParams('UserImagePreview')?.uri ?? ''} style={{ flex: 1, width: '100%' }} />
    </View>
  </View>
);

export default UserImagePreview;
