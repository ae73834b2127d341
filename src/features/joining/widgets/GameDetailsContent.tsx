import type { ReactNode } from 'react';
import { isHost } from '@/domain/games';
import type { Game, GameInvite } from '@/domain/records';
import { GuestUserItem } from '@/features/games/widgets/GuestUserItem';
import { SkillLevelComponent } from '@/features/games/widgets/SkillLevelComponent';
import { PageSection } from '@/ui/PageSection';
import { View } from '@/ui/UiKit';
import { CommentSection } from './CommentSection';
import { FirstOnes } from './FirstOnes';
import { GameDetailsCard } from './GameDetailsCard';
import { GamePlayerRow } from './GamePlayerRow';
import { InviteSection } from './InviteSection';
import { Questions } from './Questions';

interface GameDetailsContentProps {
  game: Game;
  invites?: GameInvite[];
  added?: number;
}

const mostPlayers = 8;
const mostWaiting = 4;

/** All that a game's public page tells, from top to bottom. */
export const GameDetailsContent = ({ game, invites = [], added }: GameDetailsContentProps) => {
  const { users, host, offline_users = [], waitlist = [], sport_name } = game;
  const rowOf = (player: Game['users'][number]) => (
    <GamePlayerRow key={player._id} player={player} sport={sport_name} />
  );
  const others = users.filter(({ _id }) => !isHost(game, _id));
  const players: ReactNode[] = [
    ...others.map(rowOf),
    ...offline_users.map(({ _id, name }, index) => (
      <GuestUserItem key={_id ?? index} name={name} index={index} />
    )),
  ];
  return (
    <>
      <GameDetailsCard game={game} added={added} />
      {game.skill_level.length > 0 && (
        <PageSection>
          <SkillLevelComponent gameData={game} />
        </PageSection>
      )}
      <PageSection heading="Hosted by">
        <View style={rows}>{host.map(rowOf)}</View>
      </PageSection>
      {players.length > 0 && (
        <PageSection heading="Players">
          <FirstOnes most={mostPlayers} testID="See More players">
            {players}
          </FirstOnes>
        </PageSection>
      )}
      {waitlist.length > 0 && (
        <PageSection heading="On Waitlist">
          <FirstOnes most={mostWaiting} testID="See More waitlist">
            {waitlist.map(rowOf)}
          </FirstOnes>
        </PageSection>
      )}
      {(game.feed || invites.length > 0) && <InviteSection feed={game.feed} invites={invites} />}
      {game.feed && <CommentSection game={game} />}
      <Questions game={game} />
    </>
  );
};

const rows = { gap: 28 };
