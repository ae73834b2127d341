/*
 * Fills a two-button dialog with the player count and each one's share, and leaves both the open
 * state and the split itself to its parent through callbacks.
 */
import { inRs } from '@/domain/money';
import { inPlayers } from '@/domain/text';
import { ModalComponent } from '@/ui/ModalComponent';
import { moneyText, purple } from '@/ui/moneyText';
import { Text } from '@/ui/UiKit';

interface ConfirmSplitProps {
  isOpen: boolean;
  players: number;
  /** What each of them pays. */
  share: number;
  onConfirm: () => void;
  onClose: () => void;
}

/** Asks before a bill is split, which can't be undone. */
export const ConfirmSplit = ({ isOpen, players, share, onConfirm, onClose }: ConfirmSplitProps) => (
  <ModalComponent
    valid={isOpen}
    heading={`Split the bill by ${inPlayers(players)}?`}
    body_1={[
      'Everyone will be asked to pay ',
      <Text key="share" style={[moneyText.button, moneyText.purple]}>
        {`${inRs(share)}.`}
      </Text>,
      '\nPlayers who’ve paid more will be refunded.',
    ]}
    body_2="Please ensure the count is correct as this action is irreversible."
    button_text_1="Cancel"
    button_text_2="Confirm"
    colors={purple}
    cancel={onClose}
    continue={() => {
      // Every way out calls onClose: Cancel and the back press do only that, while Confirm closes
      // first and then starts the split, so the parent has already been told to hide the dialog
      // when onConfirm runs.
      onClose();
      onConfirm();
    }}
    onBackPress={onClose}
  />
);
