import type { Club, ShareablePlayer } from '@/domain/records';
import { keyboardDismissMode } from '@/ui/keyboard';
import { List, View } from '@/ui/UiKit';

export interface ChatTabListProps {
  recent_chats?: (ShareablePlayer | Club)[];
  group_chats?: Club[];
  single_chats?: ShareablePlayer[];
}

interface OpenTabProps extends ChatTabListProps {
  /** All, clubs or players. */
  tab: 0 | 1 | 2;
}

/** Waits for a use. The chats of one tab. What a row shows isn't decided yet: it only keeps its place. */
export const ChatTabList = ({ tab, recent_chats, group_chats, single_chats }: OpenTabProps) => (
  <List<ShareablePlayer | Club>
    data={[recent_chats, group_chats, single_chats][tab]}
    initialNumToRender={11}
    keyExtractor={({ _id }) => _id}
    renderItem={({ item }) => <View testID={`chat ${item._id}`} />}
    separatorComponent={Gap}
    keyboardShouldPersistTaps="handled"
    keyboardDismissMode={keyboardDismissMode}
    ccStyle={styles.list}
  />
);

const Gap = () => <View h={28} />;

const styles = { list: { paddingTop: 32, paddingHorizontal: 16, paddingBottom: 50 } };
