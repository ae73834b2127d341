import { ModalComponent } from '@/ui/ModalComponent';
import { Text } from '@/ui/UiKit';

interface JoinAlertPopUpProps {
  valid: boolean;
  /** The heading. */
  text?: string;
  /** What is asked, from the top down. The last one is said more quietly. */
  subtext?: string;
  title?: string;
  subtext1?: string;
  /** Whether it can be closed without its buttons. */
  backDropStatus?: boolean;
  Close: () => void;
  handleYes: () => void;
}

/** Waits for a use. Asks something that takes a "Yes" or nothing. */
export const JoinAlertPopUp = ({
  valid,
  text,
  subtext,
  title,
  subtext1,
  backDropStatus = false,
  Close,
  handleYes,
}: JoinAlertPopUpProps) => (
  <ModalComponent
    valid={valid}
    heading={text}
    body_1={subtext}
    body_2={
      (title || subtext1) && (
        <>
          {title}
          {subtext1 ? <Text fs={14} lh={22}>{`\n${subtext1}`}</Text> : null}
        </>
      )
    }
    button_text_1="Cancel"
    button_text_2="Yes"
    testID_2="gradientButton"
    cancel={Close}
    continue={handleYes}
    onBackPress={backDropStatus ? Close : undefined}
  />
);
