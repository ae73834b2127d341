import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { GameInvite } from '@/domain/records';
import { CircularImage } from '@/ui/CircularImage';
import { callToAction } from '@/ui/gradient';
import { Picture } from '@/ui/Picture';
import { playerItemStyles } from '@/ui/PlayerItem';
import { Text, View } from '@/ui/UiKit';

interface SentInviteRowProps {
  invite: GameInvite;
  /** Stays as it is. */
  ticked?: boolean;
  /** Without it the invite was declined, and nothing can be done about it. */
  onPress?: () => void;
}

/** A player or club that was invited to a game. */
export const SentInviteRow = ({ invite: { club, receiver }, ticked, onPress }: SentInviteRowProps) => {
  const name = club ? club.name : (receiver?.handle ?? '');
  return (
    <Row
      picture={
        <CircularImage
          url={club ? club.display_picture : receiver?.profile_picture}
          size={44}
          defaultImage={club ? 'empty_clubs' : 'empty_user_profile'}
        />
      }
      name={name}
      line={club ? 'CLUB' : (receiver?.name ?? '')}
      icon={club && <Picture name="ClubIconPurple" width={14} />}
      ticked={ticked}
      onPress={onPress}
    />
  );
};

/** Stands for everybody who may see the game on the feed. */
export const LumoRow = (props: { ticked: boolean; onPress: () => void }) => (
  <Row
    picture={
      <View center style={styles.lumo}>
        <Picture name="Lumo" width={24} />
      </View>
    }
    name="Lumo"
    line="All your followers"
    {...props}
  />
);

interface RowProps extends Omit<SentInviteRowProps, 'invite'> {
  picture: ReactNode;
  name: string;
  line: string;
  icon?: ReactNode;
}

const Row = ({ picture, name, line, icon, ticked, onPress }: RowProps) => {
  const box = onPress && { role: 'checkbox' as const, 'aria-checked': ticked, onPress };
  return (
    <View row ai="center" ao={1} testID={`invited ${name}`} style={playerItemStyles.row} {...box}>
      {picture}
      <View f={1}>
        <Text numberOfLines={1} style={playerItemStyles.handle}>
          {name}
        </Text>
        <View row ai="center" style={playerItemStyles.line}>
          <Text numberOfLines={1} style={playerItemStyles.name}>
            {line}
          </Text>
          {icon}
        </View>
      </View>
      {onPress ? <Tick ticked={ticked} /> : <View style={styles.declined} />}
    </View>
  );
};

const Tick = ({ ticked }: { ticked?: boolean }) =>
  ticked ? (
    <LinearGradient colors={callToAction} style={styles.tick}>
      <Picture name="tick" width={14} />
    </LinearGradient>
  ) : (
    <View style={[styles.tick, styles.empty]} />
  );

const styles = StyleSheet.create({
  lumo: { width: 44, height: 44, borderRadius: 22, backgroundColor: '#141A25' },
  tick: { width: 24, height: 24, borderRadius: 7, alignItems: 'center', justifyContent: 'center' },
  declined: { width: 10, height: 10, marginRight: 7, borderRadius: 5, backgroundColor: '#A65656' },
  empty: { borderWidth: 1, borderColor: '#5A6580' },
});
