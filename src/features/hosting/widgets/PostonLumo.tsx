import { ModalComponent } from '@/ui/ModalComponent';
import { Colors, Text } from '@/ui/UiKit';

interface PostonLumoProps {
  valid: boolean;
  handleClose: () => void;
  handlePostonLumo: () => void;
}

/** Waits for a use. Tells a host what becomes of a game on the feed, before it gets there. */
export const PostonLumo = ({ valid, handleClose, handlePostonLumo }: PostonLumoProps) => (
  <ModalComponent
    valid={valid}
    heading="Post on Lumo?"
    body_1={[
      'Your game will become 🌏 ',
      <Text key="public" fs={16} c={Colors.BLUE_BLUE_1}>
        Public
      </Text>,
      ' for anyone on Zendaro to join.',
    ]}
    body_2="Players will have to pay their share to join your game."
    button_text_1="Close"
    cancel={handleClose}
    button_text_2="Post"
    testID_2="Post on Lumo"
    continue={handlePostonLumo}
    onBackPress={handleClose}
  />
);
