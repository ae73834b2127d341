import { useNavigation, useRoute } from '@react-navigation/native';
import { back } from '@/platform/navigation';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

/** Stands in for a screen that isn't built yet. */
const PlainPage = () => {
  const title = titleOf(useRoute().name);
  const { canGoBack, getState } = useNavigation();
  const leadsBack = canGoBack() && getState()?.type !== 'tab';
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading={title} type={!leadsBack} onPress={() => back()} />
      <View f={1} center ph={36}>
        <Text c={Colors.WHITE_WHITE_1} ta="center" style={Typo.TITLE_2_NEXA_BOLD_19_1}>
          {title}
        </Text>
        <Text c={Colors.WHITE_WHITE_3} ta="center" mt={12} style={Typo.BODY_NEXA_TEXT_REGULAR_16}>
          We are still building this page.
        </Text>
      </View>
    </View>
  );
};

export default PlainPage;

const titles: Record<string, string> = {
  Lumo: 'Games',
  Details: 'Venues',
  Chat: 'Messages',
  Alert: 'Alerts',
};

const titleOf = (name: string) =>
  titles[name] ??
  name
    .replace(/_/g, ' ')
    .replace(/Screen$/, '')
    .replace(/([a-z])([A-Z])/g, '$1 $2');
