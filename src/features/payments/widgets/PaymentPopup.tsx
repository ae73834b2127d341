import type { PopupName } from '@/domain/popups';
import { type PopupAction, popups, refundWords } from '@/features/checkout/popups';
import { push } from '@/platform/navigation';
import { ModalComponent } from '@/ui/ModalComponent';
import { Picture } from '@/ui/Picture';
import { Colors, Text } from '@/ui/UiKit';

interface PaymentPopupProps {
  /** "" for none. */
  name?: PopupName | '';
  /** The order that it tells of. */
  failed?: { order_id: string; isRefunded: boolean };
  /** Hides the popup, too. */
  onAnswer: (action: PopupAction) => void;
}

export const PaymentPopup = ({ name = '', failed, onAnswer }: PaymentPopupProps) => {
  const popup = name ? popups[name] : undefined;
  const {
    icon,
    heading,
    body,
    tellsRefund,
    body_2,
    cancel,
    button,
    action = 'close',
    back = 'close',
  } = popup ?? {};
  const isTracked = tellsRefund && failed?.isRefunded;
  const track = () => {
    onAnswer('close');
    push('RefundDetailsScreen', { order_id: failed?.order_id });
  };
  const close = () => !popup?.isFirm && onAnswer(back);
  return (
    <ModalComponent
      valid={popup !== undefined}
      icon={icon && <Picture name={icon} width={40} />}
      heading={heading}
      body_1={
        <>
          {[body, tellsRefund && refundWords(Boolean(isTracked))].filter(Boolean).join(' ')}
          {isTracked && (
            <Text fs={16} c={Colors.BLUE_BLUE_1}>
              {' Track refund'}
            </Text>
          )}
        </>
      }
      onTrack={isTracked ? track : undefined}
      body_2={body_2}
      button_text_1={cancel}
      cancel={close}
      button_text_2={button}
      colors={popup?.colors}
      continue={() => onAnswer(action)}
      onBackPress={close}
    />
  );
};
