import { DuesDialog } from '@/ui/DuesDialog';
import { ModalComponent } from '@/ui/ModalComponent';
import { Picture } from '@/ui/Picture';
import { sheetTexts } from '../sheets';
import type { JoinFlow } from '../useJoinFlow';
import { PlayerPreferencePrompt } from './PlayerPreferencePrompt';
import { RequestInvitePopup } from './RequestInvitePopup';

/** Everything that a player may be asked or told on the way into a game. A screen draws it once. */
export const JoinSheets = ({ flow }: { flow: JoinFlow }) => {
  const { asked, isBusy, show, close, confirm } = flow;
  if (!asked || asked.step === 'withdraw') return null;
  const { game, step, sheet } = asked;
  return (
    <>
      <PlayerPreferencePrompt
        sport_name={game.sport_name}
        valid={sheet === 'position'}
        cancel={close}
        handleContinue={() => show('confirm')}
      />
      <ModalComponent
        valid={sheet === 'confirm'}
        {...sheetTexts(step, game)}
        button_text_1="Cancel"
        cancel={close}
        continue={confirm}
        loader={isBusy}
        onBackPress={close}
      />
      <ModalComponent
        valid={sheet === 'full'}
        icon={<Picture name="slot_blocked" width={72} />}
        heading="Oops! Game full"
        body_1={
          'All spots got filled in the last second.\nJoin the waitlist to be notified when a spot opens up'
        }
        button_text_1="Cancel"
        cancel={close}
        button_text_2="Join waitlist"
        continue={() => show('confirm')}
        onBackPress={close}
      />
      <RequestInvitePopup isVisible={sheet === 'private'} closeModal={close} onPress={confirm} />
      <DuesDialog visible={sheet === 'dues'} onClose={close} />
    </>
  );
};
