import { useState } from 'react';
import { isOfOlderKind } from '@/domain/games';
import type { SplitPayee } from '@/domain/records';
import { back, thisScreen, useParams } from '@/platform/navigation';
import { useAppDispatch, useAppSelector, useUserId } from '@/store/hooks';
import { ErrorBanner } from '@/ui/ErrorBanner';
import { LoadingCover } from '@/ui/LoadingCover';
import { ModalComponent } from '@/ui/ModalComponent';
import { purple } from '@/ui/moneyText';
import { useTask } from '@/ui/useTask';
import { payingSplitBillForPeople } from './actions';
import type { SplitBill } from './bill';
import { checkUserPaymentisBlocked } from './requests';
import { PickList } from './widgets/PickList';
import { SplitFrame } from './widgets/SplitFrame';

/** Adds others to the cart in which a player pays their share. */
const AddPlayer = () => (
  <SplitFrame gameId={useParams('AddPlayer').gameId} heading="Add player" isToPay>
    {(bill) => <Owing bill={bill} />}
  </SplitFrame>
);

export default AddPlayer;

const Owing = ({ bill: { game, owed } }: { bill: SplitBill }) => {
  const dispatch = useAppDispatch();
  const userId = useUserId();
  const others =
    useAppSelector(({ gameReducer }) => gameReducer.games[game._id]?.selected_users_to_pay) ?? [];
  const [marked, setMarked] = useState<string[]>([]);
  const [isMixed, setMixed] = useState(false);
  const [isTaken, setTaken] = useState(false);
  const { isBusy, failure, run } = useTask();
  const people = owed.filter(({ _id }) => _id !== userId && !others.includes(_id));
  const picked = people.filter(({ _id }) => marked.includes(_id));
  const ids = picked.map(({ _id }) => _id);

  const pick = ({ _id, guest }: SplitPayee) => {
    if (ids.includes(_id)) setMarked(ids.filter((id) => id !== _id));
    else if (picked.some((other) => other.guest !== guest)) setMixed(true);
    else setMarked([...ids, _id]);
  };

  const add = () =>
    run(async () => {
      const isStillOpen = thisScreen();
      const taken = await checkUserPaymentisBlocked({ users: ids, game: game._id });
      if (!taken.ok || !isStillOpen()) return taken;
      if (taken.data) {
        setTaken(true);
        return;
      }
      dispatch(payingSplitBillForPeople(game._id, [...others, ...ids]));
      back();
    });

  const words = texts[isOfOlderKind(game) ? 'older' : 'newer'];
  const leave = () => {
    setTaken(false);
    back();
  };
  return (
    <>
      <PickList
        people={people}
        picked={ids}
        onPick={pick}
        emptyText="Nobody else owes a share."
        button="Done"
        onDone={add}
      />
      {isBusy && <LoadingCover />}
      {failure ? <ErrorBanner key={failure} text={failure} /> : null}
      <ModalComponent
        valid={isMixed}
        heading="Player Payments"
        body_1={picked[0]?.guest ? afterGuests : afterPlayers}
        button_text_2={words.button}
        colors={purple}
        continue={() => setMixed(false)}
        onBackPress={() => setMixed(false)}
      />
      <ModalComponent
        valid={isTaken}
        heading={words.heading}
        body_1={words.body}
        button_text_2={words.button}
        colors={purple}
        continue={leave}
        onBackPress={leave}
      />
    </>
  );
};

const afterGuests = 'Paying for offline player to be done as part of a separate payment.';
const afterPlayers = 'Paying for  players on the app to be done as part of a separate payment.';

const texts = {
  older: {
    heading: 'Payment blocked',
    body: 'Someone from your game is trying to pay for you or a player you’ve picked. Please try again in a few minutes.',
    button: 'Ok',
  },
  newer: {
    heading: 'Attention!',
    body: 'Payment for at least one player is blocked due to an ongoing restriction or error. Try again later.',
    button: 'Okay',
  },
};
