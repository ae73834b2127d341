import { Fragment } from 'react';
import type { ClubSport } from '@/domain/records';
import { capitalizeFirstLetter } from '@/domain/text';
import { Picture } from '@/ui/Picture';
import { getBlueImageBasedOnSport } from '@/ui/sportPictures';
import { Colors, Text, View } from '@/ui/UiKit';

/** What a club plays, three sports to a line. */
export const ClubSports = ({ sports }: { sports: ClubSport[] }) => (
  <View row center mt={12} style={{ flexWrap: 'wrap', gap: 8 }}>
    {sports.map((sport, at) => (
      <Fragment key={sport}>
        <View row ai="center" style={{ gap: 6 }}>
          <Picture name={getBlueImageBasedOnSport(sport)} width={16} />
          <Text fs={15} lh={20} c={Colors.BLUE_BLUE_1}>
            {capitalizeFirstLetter(sport)}
          </Text>
        </View>
        {at < sports.length - 1 && at !== 2 && <View w={4} h={4} br={2} bg={Colors.BLUE_BLUE_1} />}
      </Fragment>
    ))}
  </View>
);
