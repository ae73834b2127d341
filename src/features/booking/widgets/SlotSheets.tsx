import { ModalComponent } from '@/ui/ModalComponent';
import { Picture } from '@/ui/Picture';
import type { Problem } from '../rules';

interface SlotSheetsProps {
  /** Whether to book now or later, and whether later is really meant. */
  sheet?: 'choice' | 'later';
  onChange: (sheet?: 'later') => void;
  onBook: (when: 'Book Now' | 'Book Later') => void;
  problem?: Problem;
  onUnderstood: () => void;
}

/** Whether to book now or later, and why it can't be. */
export const SlotSheets = ({ sheet, onChange, onBook, problem, onUnderstood }: SlotSheetsProps) => (
  <>
    <ModalComponent
      valid={sheet === 'choice'}
      heading="Book this slot?"
      body_1="Pay now and reserve this timing before someone beats you to it."
      body_2="Or wait till you’ve gathered enough players?"
      button_text_1="Book later"
      testID_1="book-later-button"
      cancel={() => onChange('later')}
      button_text_2="Book now"
      testID_2="book-now-button"
      continue={() => onBook('Book Now')}
      onBackPress={() => onChange()}
    />
    <ModalComponent
      valid={sheet === 'later'}
      heading="Leaving it for later?"
      body_1="This slot will not be reserved for you. Once you have gathered enough players, you can pay and book it."
      button_text_1="Cancel"
      testID_1="leaveit-later-button"
      cancel={() => onChange()}
      button_text_2="Continue"
      testID_2="cancel-leaveit-later-button"
      continue={() => onBook('Book Later')}
      onBackPress={() => onChange()}
    />
    <ModalComponent
      valid={Boolean(problem)}
      icon={<Picture name={problem?.icon ?? ''} width={40} />}
      heading={problem?.heading}
      body_1={problem?.body}
      button_text_2="Ok"
      continue={onUnderstood}
      onBackPress={onUnderstood}
    />
  </>
);
