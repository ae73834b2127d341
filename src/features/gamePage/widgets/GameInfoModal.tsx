import { ModalComponent } from '@/ui/ModalComponent';
import { Text } from '@/ui/UiKit';
import type { GameInfoDialog, Sentence } from '../dialogs';

interface GameInfoModalProps {
  dialog?: GameInfoDialog;
  onContinue: () => void;
  /** The first button; it closes the dialog where nothing else is said. */
  onSkip?: () => void;
  onClose: () => void;
}

/** The questions of a game's page. */
export const GameInfoModal = ({ dialog, onContinue, onSkip, onClose }: GameInfoModalProps) => (
  <ModalComponent
    valid={dialog !== undefined}
    heading={dialog?.heading}
    body_1={dialog && <Words of={dialog.body1} />}
    body_2={dialog?.body2 && <Words of={dialog.body2} />}
    button_text_1={dialog?.button_text_1}
    button_text_2={dialog?.button_text_2}
    isRed={dialog?.isRed}
    stacked={onSkip !== undefined}
    continue={onContinue}
    cancel={onSkip ?? onClose}
    onBackPress={onClose}
  />
);

/** Sums are written as they are held. */
const Words = ({ of: sentence }: { of: Sentence }) =>
  sentence.map((part, index) =>
    typeof part === 'string' ? (
      part
    ) : (
      <Text key={index} style={[inherited, { color: tones[part.tone] }]}>
        {`Rs. ${part.rupees}`}
      </Text>
    ),
  );

const tones = { fee: 'rgba(237, 74, 107, 1)', refund: 'rgba(81, 140, 240, 1)' };
const inherited = { fontFamily: 'Nexa-TextBold', fontSize: 16, lineHeight: 26 };
