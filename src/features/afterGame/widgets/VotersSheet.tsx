import type { TalliedPlayer } from '@/domain/votes';
import { BottomSheet } from '@/ui/BottomSheet';
import { CircularImage } from '@/ui/CircularImage';
import { gold } from '@/ui/gradient';
import { PrimaryButton } from '@/ui/PrimaryButton';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

interface VotersSheetProps {
  /** Shown while there is one. */
  player?: TalliedPlayer;
  onClose: () => void;
}

/** Who has voted for a player. */
export const VotersSheet = ({ player, onClose }: VotersSheetProps) => {
  const title = `${player?.handle}'s Votes`;
  return (
    <BottomSheet visible={player !== undefined} onBack={onClose} label={title} slideOut={500} fadeOut={300}>
      <View ph={16} pt={28} pb={24} style={{ flexShrink: 1 }}>
        <Text role="heading" c={Colors.WHITE_WHITE_1} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
          {title}
        </Text>
        <View scroll mt={20} mb={24} style={{ flexGrow: 0 }} cStyle={{ gap: 16 }}>
          {player?.votes.map(({ _id, handle, profile_picture }) => (
            <View key={_id} row ai="center" style={{ gap: 12 }}>
              <CircularImage url={profile_picture} size={28} defaultImage="empty_user_profile" />
              <Text numberOfLines={1} f={1} fs={16} lh={22} c={Colors.WHITE_WHITE_1}>
                {handle}
              </Text>
            </View>
          ))}
        </View>
        <PrimaryButton
          text="Close"
          height={54}
          colors={gold}
          textstyles={{ ...Typo.HEADLINEE_NEXA_BOLD_16, color: Colors.WHITE_WHITE_1 }}
          onPress={onClose}
        />
      </View>
    </BottomSheet>
  );
};
