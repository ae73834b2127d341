import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { inRupeesAndPaise } from '@/domain/money';
import { CircularImage } from '@/ui/CircularImage';
import { FootButton } from '@/ui/FootButton';
import { GuestBadge } from '@/ui/GuestBadge';
import type { Gradient } from '@/ui/gradient';
import { moneyText } from '@/ui/moneyText';
import { playerItemStyles } from '@/ui/PlayerItem';
import { Radio } from '@/ui/Radio';
import { Colors, List, Text, View } from '@/ui/UiKit';

/** A player or a guest of a game. */
interface Pickable {
  _id: string;
  handle?: string;
  name: string;
  profile_picture?: string;
  guest?: boolean;
  /** Rupees, shown beside them. */
  amount?: number;
}

interface PickListProps<Person extends Pickable> {
  /** Over the count of those who are picked. */
  heading?: string;
  people: readonly Person[];
  /** Their ids. */
  picked: readonly string[];
  onPick: (person: Person) => void;
  /** Stands at the end of a row, in place of the round mark. */
  renderMark?: (isPicked: boolean) => ReactNode;
  /** In place of an empty list. */
  emptyText?: string;
  button: string;
  colors?: Gradient;
  /** Until then the button takes no press; it waits for the first pick unless told otherwise. */
  isReady?: boolean;
  loader?: boolean;
  onDone: () => void;
}

/** Players of a game to pick from, and the button that goes on with them. */
export const PickList = <Person extends Pickable>({
  heading,
  people,
  picked,
  onPick,
  renderMark = (isPicked) => <Radio checked={isPicked} color="#966FE8" />,
  emptyText,
  button,
  colors,
  isReady = picked.length > 0,
  loader,
  onDone,
}: PickListProps<Person>) => (
  <View f={1}>
    <List
      data={people}
      keyExtractor={({ _id }) => _id}
      style={styles.list}
      ccStyle={styles.rows}
      headerComponent={
        <View style={styles.head}>
          {heading ? (
            <Text role="heading" style={moneyText.heading}>
              {heading}
            </Text>
          ) : null}
          <Text
            says={`${picked.length} of ${people.length} selected`}
            style={moneyText.header}
          >{`${picked.length}/${people.length} SELECTED`}</Text>
        </View>
      }
      emptyComponent={emptyText ? <Text style={moneyText.subTitle}>{emptyText}</Text> : null}
      renderItem={({ item, index }) => (
        <PersonRow
          person={item}
          position={index}
          isPicked={picked.includes(item._id)}
          renderMark={renderMark}
          onPress={() => onPick(item)}
        />
      )}
    />
    <FootButton text={button} colors={colors} isReady={isReady} loader={loader} onPress={onDone} />
  </View>
);

interface PersonRowProps {
  person: Pickable;
  position: number;
  isPicked: boolean;
  renderMark: (isPicked: boolean) => ReactNode;
  onPress: () => void;
}

const PersonRow = ({ person, position, isPicked, renderMark, onPress }: PersonRowProps) => {
  const { handle, name, profile_picture, guest, amount } = person;
  return (
    <View
      row
      ai="center"
      role="checkbox"
      aria-checked={isPicked}
      testID={handle || name}
      onPress={onPress}
      style={playerItemStyles.row}
    >
      {guest ? (
        <GuestBadge position={position} />
      ) : (
        <CircularImage url={profile_picture} size={44} defaultImage="empty_user_profile" />
      )}
      <View f={1}>
        {handle ? (
          <Text numberOfLines={1} style={playerItemStyles.handle}>
            {handle}
          </Text>
        ) : null}
        <Text numberOfLines={1} style={handle ? playerItemStyles.name : playerItemStyles.handle}>
          {name}
        </Text>
      </View>
      {amount !== undefined && <Text style={styles.amount}>{inRupeesAndPaise(amount)}</Text>}
      {renderMark(isPicked)}
    </View>
  );
};

const styles = StyleSheet.create({
  list: { flex: 1 },
  // The last row can be scrolled clear of the button.
  rows: { paddingHorizontal: 16, paddingTop: 32, paddingBottom: 250, gap: 28 },
  head: { gap: 8 },
  amount: { fontFamily: 'Nexa-TextBold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
});
