import { useEffect, useRef, useState } from 'react';
import type { Game } from '@/domain/records';
import { GuestUserItem } from '@/features/games/widgets/GuestUserItem';
import { FillBar } from '@/features/joining/widgets/FillBar';
import { announce } from '@/platform/announce';
import { push, thisScreen, useParams } from '@/platform/navigation';
import { mayBeDone } from '@/server/ask';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { ErrorBanner } from '@/ui/ErrorBanner';
import { GradientButton } from '@/ui/GradientButton';
import { LineComponent } from '@/ui/LineComponent';
import { ModalComponent } from '@/ui/ModalComponent';
import { Picture } from '@/ui/Picture';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { useTask } from '@/ui/useTask';
import { addGuestUserDetails, addGuestUsersToGame } from './actions';
import {
  changesGuests,
  type GuestEdits,
  listedGuests,
  noEdits,
  withGuestName,
  withNewGuest,
  withoutGuest,
  withSent,
} from './guestRules';
import { useUnsaved } from './useUnsaved';
import { GameFrame } from './widgets/GameFrame';
import { RoundControl } from './widgets/RoundControl';

/** Reserves spots for players without an account. */
const BlockSpots = () => (
  <GameFrame gameId={useParams('BlockSpots').gameId} heading="Blocks spots">
    {(game) => <Guests game={game} />}
  </GameFrame>
);

export default BlockSpots;

const Guests = ({ game }: { game: Game }) => {
  const dispatch = useAppDispatch();
  const renamed = useAppSelector(({ gameReducer }) => gameReducer.guest_user_details);
  const { isBusy, failure, run } = useTask();
  const [edits, setEdits] = useState(noEdits);
  const guests = listedGuests(game, edits);
  const isChanged = changesGuests(edits, game);
  const { isAsking, stay, leave } = useUnsaved(isChanged);
  // What is entered while a save is on its way is no part of it.
  const isEdited = useRef(false);
  const edit = (next: GuestEdits) => {
    isEdited.current = true;
    setEdits(next);
  };

  useEffect(() => {
    if (!('key' in renamed) || renamed.gameId !== game._id) return;
    edit(withGuestName(edits, renamed.key, renamed.name));
    dispatch(addGuestUserDetails({}));
  }, [renamed]);

  // Of itself no phone reads out a number that changes.
  const saidCount = useRef(guests.length);
  useEffect(() => {
    if (saidCount.current !== guests.length) announce(String(guests.length));
    saidCount.current = guests.length;
  }, [guests.length]);

  const remove = (key = '') => edit(withoutGuest(edits, key));

  const save = () =>
    run(async () => {
      const isHere = thisScreen();
      isEdited.current = false;
      const keepSent = (sent: typeof guests, now?: Game) => setEdits((held) => withSent(held, sent, now));
      const answer = await dispatch(addGuestUsersToGame(game._id, edits, keepSent));
      if (!answer.ok && !mayBeDone(answer)) keepSent([]);
      if (answer.ok && isHere() && !isEdited.current) leave();
      return answer;
    });

  return (
    <>
      <View scroll cStyle={{ paddingTop: 24, paddingBottom: 150 }}>
        <Text role="heading" mh={16} c={Colors.WHITE_WHITE_1} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
          How many spots would you like to block?
        </Text>
        <View row center mv={36} style={{ gap: 36 }}>
          <RoundControl
            icon="minus"
            testID="fewer"
            label="One spot fewer"
            size={44}
            dim={guests.length === 0}
            onPress={() => remove(guests.at(-1)?.key)}
          />
          <Text testID="blocked" style={styles.count}>
            {guests.length}
          </Text>
          <RoundControl
            icon="plus"
            testID="more"
            label="One spot more"
            size={44}
            dim={game.users.length + guests.length >= game.limit}
            onPress={() => edit(withNewGuest(edits, guests))}
          />
        </View>
        <LineComponent style={styles.line} />
        <View row ai="center" mh={16} style={{ gap: 12 }}>
          <Picture name="People" width={20} />
          <FillBar taken={game.users.length + guests.length} limit={game.limit} guests={guests.length} />
        </View>
        {guests.length > 0 && (
          <>
            <LineComponent style={styles.line} />
            <Text mh={16} mb={28} c={Colors.WHITE_WHITE_2} style={Typo.BODY_NEXA_TEXT_REGULAR_16}>
              Add a name to help track these players.
            </Text>
          </>
        )}
        {guests.map((guest, at) => (
          <View key={guest.key} row ai="center" mh={16} mb={28} style={{ gap: 14 }}>
            <View f={1}>
              <GuestUserItem name={guest.name} index={at} />
            </View>
            {guests.length > 1 && (
              <RoundControl icon="minus" label={`remove ${guest.name}`} onPress={() => remove(guest.key)} />
            )}
            <RoundControl
              icon="Edit_post"
              label={`rename ${guest.name}`}
              onPress={() =>
                push('GuestUser', {
                  gameId: game._id,
                  guest: { key: guest.key, name: guest.name },
                  offline_users: guests.map(({ name }) => ({ name })),
                })
              }
            />
          </View>
        ))}
      </View>
      <GradientButton button_text="Save" testID="save" isActive={isChanged} loader={isBusy} onPress={save} />
      <ModalComponent
        valid={isAsking}
        heading="Discard changes?"
        body_1="By going back you will loose all your changes."
        button_text_1="Discard"
        cancel={leave}
        button_text_2="Save"
        continue={() => {
          stay();
          save();
        }}
        onBackPress={stay}
      />
      {failure !== '' && <ErrorBanner text={failure} />}
    </>
  );
};

const styles = {
  count: {
    ...Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1,
    minWidth: 72,
    textAlign: 'center',
    fontSize: 44,
    lineHeight: 56,
    color: Colors.WHITE_WHITE_1,
  },
  line: { marginVertical: 28, marginHorizontal: 16 },
} as const;
