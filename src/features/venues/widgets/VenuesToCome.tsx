import { useEffect } from 'react';
import { VenueCardShimmer } from './VenueCardShimmer';

type NextPageProps = {
  load: () => void;
  /** While the whole list is loading anew. */
  waits?: boolean;
};

/** Stands for the venues to come. It is drawn before the player reaches it, and so asks for them in time. */
export const VenuesToCome = ({ load, waits = false }: NextPageProps) => {
  useEffect(() => {
    if (!waits) load();
  }, [waits]);
  return <VenueCardShimmer />;
};

export const nextPageHeight = 760;
