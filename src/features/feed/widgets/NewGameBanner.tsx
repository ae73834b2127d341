import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { announce } from '@/platform/announce';
import { Picture } from '@/ui/Picture';
import { SlideFromTop } from '@/ui/SlideFromTop';
import { Text, View } from '@/ui/UiKit';

/** Tells of an invite that came while the Games tab is in front. A press brings it in. */
export const NewGameBanner = ({ onPress }: { onPress: () => void }) => {
  useEffect(() => announce('New Invites'), []);
  return (
    <SlideFromTop duration={400} stay={0} style={styles.place} pointerEvents="box-none">
      <View row center onPress={onPress} testID="New Invites" style={styles.pill}>
        <Text style={styles.text}>New Invites</Text>
        <Picture name="Invites" width={16} />
      </View>
    </SlideFromTop>
  );
};

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 140, left: 0, right: 0, zIndex: 2, alignItems: 'center' },
  pill: {
    height: 40,
    paddingHorizontal: 18,
    gap: 8,
    borderRadius: 20,
    backgroundColor: '#1C53B3',
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.5)',
  },
  text: { fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 20, color: '#fff' },
});
