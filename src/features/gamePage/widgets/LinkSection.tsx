import { Fragment } from 'react';
import { type GameLink, linksOf, type Viewed } from '@/features/games/rules';
import { Divider } from '@/ui/Divider';
import { IconTextButton } from '@/ui/IconTextButton';
import { Picture } from '@/ui/Picture';
import { View } from '@/ui/UiKit';

interface LinkSectionProps {
  viewed: Viewed;
  onPress: (link: GameLink) => void;
}

const looks: Record<GameLink, { text: string; icon: string }> = {
  invites: { text: 'View sent invites', icon: 'BlueSend' },
  waitlist: { text: 'On waitlist', icon: 'SandTimer' },
  requests: { text: 'Join requests', icon: 'AddPlayerIcon' },
  edit: { text: 'Edit game settings', icon: 'Edit' },
  rate: { text: 'Rate players from this game', icon: 'ratingBadge' },
  payForAnother: { text: 'Pay for another player', icon: 'SplitBillPay' },
  receipt: { text: 'View receipt', icon: 'ReceiptIcon' },
  support: { text: 'Support', icon: 'support' },
  cancel: { text: 'Cancel Booking', icon: 'Cancel' },
  leave: { text: 'Leave game', icon: 'LeaveGame' },
};

/** The ways on from a game's page, and out of the game. */
export const LinkSection = ({ viewed, onPress }: LinkSectionProps) => (
  <View mv={-16}>
    {linksOf(viewed)
      .filter((group) => group.length > 0)
      .map((group, index) => (
        <Fragment key={group[0]}>
          {index > 0 && <Divider />}
          <View pv={8}>
            {group.map((link) => (
              <IconTextButton
                key={link}
                leftIcon={<Picture name={looks[link].icon} width={24} />}
                text={
                  link === 'receipt' && viewed.game.split_up === 'open' ? 'View payments' : looks[link].text
                }
                verticalPadding={16}
                onClick={() => onPress(link)}
              />
            ))}
          </View>
        </Fragment>
      ))}
  </View>
);
