import { setReminder } from '@/store/actions/games';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { ModalComponent } from '@/ui/ModalComponent';

/** Comes with a host who looked at pending payments while the venue was not paid yet. */
export const GentleReminder = ({ gameId }: { gameId: string }) => {
  const dispatch = useAppDispatch();
  const isShown = useAppSelector(({ gameReducer }) => gameReducer.reminderModal === gameId);
  const close = () => dispatch(setReminder(''));
  return (
    <ModalComponent
      valid={isShown}
      heading="Gentle Reminder"
      body_1="As the host, it’s your responsibility to gather payments from all players and settle the venue bill before leaving the premises."
      button_text_2="Got it!"
      continue={close}
      onBackPress={close}
    />
  );
};
