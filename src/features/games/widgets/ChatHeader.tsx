import type { ComponentProps } from 'react';
import { GameInfoHeader } from './GameInfoHeader';

type HeaderProps = ComponentProps<typeof GameInfoHeader>;

type ChatHeaderProps = Omit<HeaderProps, 'defaultImage' | 'clickProfile' | 'isMember' | 'bg'>;

/**
 * Waits for a use. The header of a chat that may have no picture and no limit: what there is none of takes no room.
 */
export const ChatHeader = ({ loading, image, total = 0, count, ...header }: ChatHeaderProps) =>
  loading ? (
    <ChatHeaderLoading handleBackAction={header.handleBackAction} />
  ) : (
    <GameInfoHeader
      {...header}
      image={image}
      isMember={Boolean(image)}
      total={total}
      count={total > 0 ? count : 0}
    />
  );

/** Stands for it while its chat loads. */
export const ChatHeaderLoading = ({ handleBackAction }: Pick<HeaderProps, 'handleBackAction'>) => (
  <GameInfoHeader header="" loading handleBackAction={handleBackAction} />
);
