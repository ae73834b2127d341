import { AppRegistry, FlatList, Pressable, Text, View } from 'react-native';

const height = 180;

const Row = ({ index }: { index: number }) => (
  <View style={{ height, padding: 16, gap: 8 }}>
    <View style={{ flex: 1, borderRadius: 8, backgroundColor: '#ddd' }} />
    <Text>Row {index}</Text>
    <Text>What it is about, in a few more words</Text>
    <Pressable role="button">
      <Text>Open</Text>
    </Pressable>
  </View>
);

/** What scrolling is measured against: a list so many points long, as the library has it, with nothing but simple rows. */
const List = ({ points }: { points: number }) => (
  <FlatList
    testID="list"
    style={{ flex: 1 }}
    data={Array.from({ length: Math.ceil(points / height) }, (_, index) => index)}
    keyExtractor={String}
    renderItem={({ item }) => <Row index={item} />}
  />
);

export const showList = (points: number) => {
  AppRegistry.registerComponent('List', () => List);
  AppRegistry.runApplication('List', {
    rootTag: document.getElementById('root'),
    initialProps: { points },
  });
};
