import { StyleSheet } from 'react-native';
import { openNewClub } from '@/doors/club';
import { push } from '@/platform/navigation';
import { AButton } from '@/ui/AButton';
import { EmptyNote } from '@/ui/EmptyComponent';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

/** The player has no chats yet. */
export const NoChats = () => (
  <View animate delay={300} style={styles.page}>
    <View as="center" mb={20}>
      <Picture name="no_chat" width={160} />
    </View>
    <Words heading="Welcome to your inbox!" text="Drop a line and start talking!" />
    <AButton
      text="Start a conversation"
      leftIcon="chat_blue"
      rightIcon="front-button-white"
      onPress={() => push('NewMessages')}
    />
    <View h={14} />
    <AButton type="outline" text="Create a club" leftIcon="club_blue" onPress={openNewClub} />
  </View>
);

export const NoClubs = () => (
  <View animate delay={350} style={styles.page}>
    <View h={60} />
    <Words heading="No clubs to show!" text="Conversations from clubs you are a part of will show up here." />
    <Text ta="center" mb={14} fs={15} lh={20} c={Colors.WHITE_WHITE_3}>
      Looking to start one?
    </Text>
    <AButton type="outline" text="Create a club" leftIcon="club_blue" onPress={openNewClub} />
  </View>
);

const Words = ({ heading, text }: { heading: string; text: string }) => (
  <View mb={32}>
    <EmptyNote text={heading} subtext={text} />
  </View>
);

/** First in the list of clubs. */
export const CreateClub = () => (
  <View row ai="center" onPress={openNewClub} testID="Create a club" style={styles.card}>
    <View center w={44} h={44} br={22} bg="#272A2E">
      <Picture name="club" width={24} />
    </View>
    <View f={1}>
      <View row ai="center" style={{ gap: 8 }}>
        <Text ff="Nexa-Bold" fs={16} lh={22} c={Colors.WHITE_WHITE_1}>
          Create a club
        </Text>
        <Picture name="front-button-white" width={16} />
      </View>
      <Text mt={2} fs={14} lh={19} c={Colors.WHITE_WHITE_3}>
        Invite players and grow your circle
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingTop: 36 },
  card: {
    marginHorizontal: 16,
    marginTop: 8,
    marginBottom: 10,
    padding: 14,
    gap: 14,
    borderWidth: 1,
    borderColor: Colors.CARD_BORDER,
    borderRadius: 16,
    backgroundColor: Colors.BLACK_CARD_BLACK,
  },
});
