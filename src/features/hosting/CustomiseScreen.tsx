import { useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import type { FeatureFlags, Game } from '@/domain/records';
import { back, push, thisScreen, useParams } from '@/platform/navigation';
import { onDocument } from '@/server/documents';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { ErrorBanner } from '@/ui/ErrorBanner';
import { FormScroll } from '@/ui/FormScroll';
import { GradientButton } from '@/ui/GradientButton';
import { LineComponent } from '@/ui/LineComponent';
import { LoadingCover } from '@/ui/LoadingCover';
import { ModalComponent } from '@/ui/ModalComponent';
import { Toasts } from '@/ui/Toasts';
import { useKeyboardShown } from '@/ui/useKeyboardTop';
import { useTask } from '@/ui/useTask';
import { customiseGame, gameEdited } from './actions';
import { changesOf, customisationOf, isChanged } from './customiseRules';
import type { GameCustomisation } from './requests';
import { AddExpenseCard } from './widgets/AddExpenseCard';
import { CustomiseGameCard } from './widgets/CustomiseGameCard';
import { GameFrame } from './widgets/GameFrame';
import { LinkCard } from './widgets/LinkCard';
import { SplitupModal } from './widgets/SplitupModal';
import { SwitchCard } from './widgets/SwitchCard';

/** Where a host shapes a game. */
const CustomiseScreen = () => (
  <GameFrame gameId={useParams('CustomiseScreen').gameId} heading="Customize your game  🕹" onBack={leave}>
    {(game) => <Form game={game} />}
  </GameFrame>
);

export default CustomiseScreen;

const leave = () => {
  Keyboard.dismiss();
  back();
};

/** The game as it is now, with what was entered here laid over it: nothing that another host has changed goes back. */
const Form = ({ game }: { game: Game }) => {
  const { channel, autoFocus } = useParams('CustomiseScreen');
  const dispatch = useAppDispatch();
  const hasWallet = useAppSelector(({ settingsReducer }) => settingsReducer.game_wallet);
  const isKeyboardShown = useKeyboardShown();
  const { isBusy, failure, run } = useTask();
  const [flags, setFlags] = useState<FeatureFlags>();
  // Known already, they are part of the first picture: nothing moves down.
  useLayoutEffect(() => onDocument('Flags', setFlags), []);

  const [entries, setEntries] = useState<Partial<GameCustomisation>>({});
  const form = { ...customisationOf(game), ...entries };
  const change = (entry: typeof entries) => setEntries((held) => changesOf({ ...held, ...entry }, game));
  const [sheet, setSheet] = useState<'format' | 'private' | 'pay'>();
  const close = () => setSheet(undefined);
  // Players on the feed have another price before them: the host is asked when the switch is pressed.
  const [leavesLumo, setLeavesLumo] = useState(false);
  const { _id: gameId } = game;
  const canSave = isChanged(entries, game);
  // Without a split nobody settles what players pay. What a game has already can still be taken back.
  const isSplit = Boolean(game.venue.payments);

  const save = () => {
    const isHere = thisScreen();
    const changes = changesOf(entries, game);
    run(async () => {
      const answer = await dispatch(customiseGame(gameId, changes, leavesLumo && 'pay_to_join' in changes));
      if (!answer.ok) return answer;
      if (!isHere()) return;
      back();
      if (channel) dispatch(gameEdited());
    });
  };

  const changePrivate = (next: boolean | ((before: boolean) => boolean)) => {
    const private_game = typeof next === 'boolean' ? next : next(form.private_game);
    if (private_game && !form.private_game && game.feed) setSheet('private');
    else change({ private_game });
  };
  const changePay = (next: boolean | ((before: boolean) => boolean)) => {
    const pay_to_join = typeof next === 'boolean' ? next : next(form.pay_to_join);
    if (pay_to_join === form.pay_to_join) return;
    change({ pay_to_join });
    setLeavesLumo(game.feed);
    if (game.feed) setSheet('pay');
  };
  const keepPay = () => {
    change({ pay_to_join: !form.pay_to_join });
    close();
  };

  return (
    <>
      <FormScroll contentContainerStyle={styles.form}>
        <CustomiseGameCard
          game={game}
          form={form}
          onChange={change}
          handlePress={() => setSheet('format')}
          autoFocus={autoFocus}
        />
        {flags?.Blocked_spots && (
          <LinkCard
            title="Block spots for offline players"
            text="Reserve spots for players who are not on Zendaro."
            onPress={() => push('BlockSpots', { gameId })}
          />
        )}
        {hasWallet && <AddExpenseCard gameId={gameId} isSplit={isSplit} />}
        <LineComponent style={styles.line} />
        {flags?.Skill_filter && (
          <>
            <LinkCard
              icon="star"
              title="Set skill level"
              text="Inform players of the skill level required to join this game."
              onPress={() => push('SkillLevel', { gameId })}
            />
            <LineComponent style={styles.line} />
          </>
        )}
        <SwitchCard
          icon="lock"
          title="Private game"
          text="Only players you invite or approve can join."
          value={form.private_game}
          onChange={changePrivate}
          type
          modalVisible={sheet}
        />
        {(isSplit || game.pay_to_join) && (
          <>
            <LineComponent style={styles.line} />
            <SwitchCard
              title="Pay to join"
              text="Players will have to pay their share to join your game."
              value={form.pay_to_join}
              onChange={changePay}
            />
          </>
        )}
      </FormScroll>
      {!isKeyboardShown && (
        <GradientButton
          button_text="Save"
          testID={canSave ? 'Save' : 'saveButton'}
          isActive={canSave}
          onPress={canSave ? save : undefined}
        />
      )}
      <SplitupModal open={sheet === 'format'} close={close} game={game} form={form} onChange={change} />
      <ModalComponent
        valid={sheet === 'private'}
        heading="Make game private?"
        body_1="Your game will be removed from Lumo."
        button_text_1="Cancel"
        cancel={close}
        button_text_2="Yes"
        continue={() => {
          change({ private_game: true });
          close();
        }}
        onBackPress={close}
      />
      <ModalComponent
        valid={sheet === 'pay'}
        heading="Remove pay to join"
        body_1="Your game will be removed from Lumo."
        button_text_1="Cancel"
        cancel={keepPay}
        button_text_2="Yes"
        continue={() => {
          close();
          save();
        }}
        onBackPress={keepPay}
      />
      {failure !== '' && <ErrorBanner text={failure} />}
      {isBusy && <LoadingCover />}
      <Toasts />
    </>
  );
};

const styles = { form: { paddingTop: 20, paddingBottom: 150 }, line: { marginHorizontal: 16 } };
