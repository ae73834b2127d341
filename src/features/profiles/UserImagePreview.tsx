import { back, useParams } from '@/platform/navigation';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { Colors, Image, View } from '@/ui/UiKit';

const UserImagePreview = () => (
  <View f={1} bg={Colors.BLACK_BG_BLACK}>
    <HeaderComponent onPress={() => back()} />
    <Image uri={useParams('UserImagePreview')?.uri ?? ''} style={{ flex: 1, width: '100%' }} />
  </View>
);

export default UserImagePreview;
