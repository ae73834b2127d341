import { LinearGradient } from 'expo-linear-gradient';
import type { ReactElement } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import type { Answer } from '@/server/ask';
import { BackOnPicture } from '@/ui/BackOnPicture';
import { EmptyComponent } from '@/ui/EmptyComponent';
import { useScrolled } from '@/ui/FloatingBar';
import { FloatingTitle } from '@/ui/FloatingTitle';
import { LoadFailed } from '@/ui/LoadFailed';
import { Picture } from '@/ui/Picture';
import { SearchShimmer } from '@/ui/SearchShimmer';
import { Colors, List, Loader, Text, Typo, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { useUncovering } from '../useUncovering';

interface DiscoverListProps<Entry> {
  title: string;
  /** Between the cover and the first entry. */
  caption: string;
  /** The drawing on the cover, which also stands for an empty list. */
  picture: string;
  empty: { text: string; subtext: string };
  /** Answers all entries at once. */
  load: () => Promise<Answer<Entry[]>>;
  renderEntry: (entry: Entry) => ReactElement;
}

/** What the backend recommends to the player, under a large cover. The title slides in as that scrolls away. */
export const DiscoverList = <Entry extends { _id: string }>({
  title,
  caption,
  picture,
  empty,
  load: read,
  renderEntry,
}: DiscoverListProps<Entry>) => {
  const { data: entries, failure, load } = useLoad(read);
  const { scrolled, onScroll } = useScrolled();
  const { shown, hasMore, uncover } = useUncovering(entries ?? []);

  const below = failure ? (
    <LoadFailed message={failure} onRetry={load} />
  ) : entries ? (
    <EmptyComponent {...empty} icon={picture} />
  ) : (
    <View ph={16} pt={20}>
      <SearchShimmer type />
    </View>
  );
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      <List
        data={shown}
        initialNumToRender={22}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => <View ph={16}>{renderEntry(item)}</View>}
        separatorComponent={Gap}
        headerComponent={<Cover picture={picture} caption={shown.length > 0 ? caption : ''} />}
        footerComponent={
          <View center h={80}>
            {hasMore && <Loader />}
          </View>
        }
        emptyComponent={below}
        onEndReached={uncover}
        onScroll={onScroll}
      />
      <FloatingTitle title={title} scrolled={scrolled} until={250} />
    </View>
  );
};

const Gap = () => <View h={24} />;

const Cover = ({ picture, caption }: { picture: string; caption: string }) => (
  <View>
    <LinearGradient colors={['#1C53B3', '#0B1B39', Colors.BLACK_BG_BLACK]} style={styles.cover}>
      <Picture name={picture} width={220} />
    </LinearGradient>
    <BackOnPicture />
    {caption ? (
      <Text role="heading" style={styles.caption}>
        {caption.toUpperCase()}
      </Text>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  cover: { height: 406, alignItems: 'center', justifyContent: 'center' },
  caption: {
    marginHorizontal: 16,
    marginBottom: 24,
    ...Typo.CAPITALS_NEXA_BOLD_13,
  },
});
