import { StyleSheet } from 'react-native';
import type { Venue } from '@/domain/records';
import { Capsule } from '@/ui/Capsule';
import { PageSection } from '@/ui/PageSection';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { courtCounts, groundFacts } from '../facts';

/** The section "Venue info": its courts, and what the ground is like. */
export const VenueInfoSection = ({ venue }: { venue: Venue }) => (
  <PageSection heading="Venue info">
    <View style={styles.rows}>
      {courtCounts(venue).map(({ label, count }, index) => (
        <View key={index} row ai="center" style={styles.courts}>
          {label ? (
            <>
              <Capsule>
                <Text style={styles.label}>{label}</Text>
              </Capsule>
              <View w={4} h={4} br={2} bg={Colors.WHITE_WHITE_3} />
            </>
          ) : null}
          <Text style={styles.title}>{count}</Text>
        </View>
      ))}
      {groundFacts(venue).map(({ picture, title, subtitle }) => (
        <View key={title} row ai="center" style={styles.fact}>
          <Picture name={picture} width={36} />
          <View f={1}>
            <Text style={styles.title}>{title}</Text>
            {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
          </View>
        </View>
      ))}
    </View>
  </PageSection>
);

const styles = StyleSheet.create({
  rows: { gap: 20 },
  // The capsule has a margin of its own.
  courts: { gap: 10, marginLeft: -2 },
  fact: { gap: 14 },
  label: { fontFamily: 'Nexa-TextBold', fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_1 },
  title: { fontFamily: 'Nexa-TextRegular', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_2 },
  subtitle: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_3 },
});
