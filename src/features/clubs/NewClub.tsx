import { type ReactNode, useState } from 'react';
import { ActivityIndicator, StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { clubSports, longestClubName } from '@/domain/clubs';
import type { ClubSport } from '@/domain/records';
import { back, go, replace, thisScreen, useParams } from '@/platform/navigation';
import { wait } from '@/platform/wait';
import { mayBeDone } from '@/server/ask';
import { useAppDispatch } from '@/store/hooks';
import { ErrorBanner } from '@/ui/ErrorBanner';
import { FormScroll } from '@/ui/FormScroll';
import { GradientButton } from '@/ui/GradientButton';
import { callToAction } from '@/ui/gradient';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadingCover } from '@/ui/LoadingCover';
import { Picture } from '@/ui/Picture';
import { RoundedButton } from '@/ui/RoundedButton';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { useKeyboardShown } from '@/ui/useKeyboardTop';
import { useTask } from '@/ui/useTask';
import { createClub } from './actions';
import { useClubInfo } from './clubInfo';
import type { ClubFields } from './requests';
import { changesOf, emptyForm, formOf, isSameName } from './rules';
import { useNameCheck } from './useNameCheck';
import { ClubPictureField } from './widgets/ClubPictureField';
import { PolicyCard } from './widgets/PolicyCard';

/** The form on which a player creates a club, and on which captains change it. */
const NewClub = () => {
  const { edit = false } = useParams('NewClub') ?? {};
  const { club, policies, actions } = useClubInfo();
  const dispatch = useAppDispatch();
  const [start] = useState(club ? formOf(club) : emptyForm);
  const [form, setForm] = useState(start);
  const [isUploading, setUploading] = useState(false);
  const { statusOf, check } = useNameCheck();
  const { isBusy, failure, forgetFailure, run } = useTask();
  const keyboardShown = useKeyboardShown();
  // The club may be there, although nobody has said so.
  const [unanswered, setUnanswered] = useState<ClubFields[]>([]);

  const { name, description, sport } = form;
  // The club's own name is no news, however it is written.
  const ownNames = [club?.name ?? '', ...unanswered.map((sent) => sent.name)];
  const isNews = (text: string) => !ownNames.some((own) => isSameName(text, own));
  const status = isNews(name) ? statusOf(name) : undefined;
  const changes = changesOf(start, form);
  const isComplete = Boolean(name.trim() && description.trim() && sport.length > 0);
  const isReady =
    !isUploading &&
    (edit
      ? Object.keys(changes).length > 0 && Boolean(name.trim()) && sport.length > 0
      : isComplete && status !== 'loading' && status !== 'unavailable');

  const change = (fields: Partial<typeof form>) => {
    setForm({ ...form, ...fields });
    forgetFailure();
  };
  const rename = (text: string) => {
    if (text.length > longestClubName) return;
    change({ name: text });
    if (text.trim() && isNews(text)) check(text);
  };
  const toggle = (picked: ClubSport) =>
    change({ sport: sport.includes(picked) ? sport.filter((held) => held !== picked) : [...sport, picked] });

  const create = async () => {
    const isStillOpen = thisScreen();
    const sent = [...unanswered, { ...form, ...policies }];
    const answer = await dispatch(createClub(sent));
    if (mayBeDone(answer)) setUnanswered(sent);
    if (answer.ok && isStillOpen())
      replace('ClubScreens', {
        screen: 'ClubTab',
        params: { club: answer.data, channelId: answer.data.channel, from: 'newclub' },
      });
    return answer;
  };
  const save = async () => {
    const isStillOpen = thisScreen();
    const answer = await actions.updateClub(changes, { subtext: 'Club info edited successfully' });
    if (answer.ok) await wait(200);
    if (answer.ok && isStillOpen()) back();
    return answer;
  };

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent new_club heading={edit ? 'Edit Club' : 'New Club'} onPress={() => back()} />
      <FormScroll contentContainerStyle={styles.content}>
        <ClubPictureField
          clubId={club?._id}
          picture={form.display_picture}
          onChange={(display_picture) => setForm((held) => ({ ...held, display_picture }))}
          onUploading={setUploading}
        />

        <Section title="Club name">
          <View row ai="center">
            <Field
              aria-label="Club name"
              value={name}
              onChangeText={rename}
              placeholder="Eg. FC Phoenix"
              style={styles.name}
            />
            <View center w={24} h={24} style={styles.status}>
              {status === 'loading' && <ActivityIndicator color={Colors.BLUE_BLUE_1} testID="loader" />}
              {status === 'available' && <Picture name="Booked" width={24} label="Available" />}
            </View>
          </View>
          {status === 'unavailable' && (
            <Text role="alert" style={styles.fault}>
              A club with this name already exists. Please pick another.
            </Text>
          )}
        </Section>
        <Section title="Bio">
          <Field
            aria-label="Bio"
            multiline
            value={description}
            onChangeText={(text) => change({ description: text })}
            placeholder="Give a description to your club."
            style={styles.bio}
          />
        </Section>
        <Section title={gameQuestion}>
          <PolicyCard
            question={gameQuestion}
            policy={policies.game_policy}
            onPress={() => go('ShareGames', { edit })}
          />
        </Section>
        <Section title={inviteQuestion}>
          <PolicyCard
            question={inviteQuestion}
            policy={policies.invite_policy}
            onPress={() => go('ShareClubInvite', { edit })}
          />
        </Section>
        <Section title="Preferred sports">
          <View row style={styles.sports}>
            {clubSports.map((each) => (
              <RoundedButton
                key={each}
                text={each}
                aria-pressed={sport.includes(each)}
                horizontalPadding={16}
                colors={sport.includes(each) ? callToAction : ['transparent', 'transparent']}
                borderColor={sport.includes(each) ? undefined : '#2E3336'}
                textstyles={{ color: sport.includes(each) ? Colors.WHITE_WHITE_1 : Colors.WHITE_2_5 }}
                onPress={() => toggle(each)}
              />
            ))}
          </View>
        </Section>
      </FormScroll>
      {!keyboardShown && (
        <GradientButton
          button_text={edit ? 'Save' : 'Create Club'}
          isActive={isReady}
          onPress={isReady ? () => run(edit ? save : create) : undefined}
        />
      )}
      {failure ? <ErrorBanner key={failure} text={failure} /> : null}
      {isBusy && <LoadingCover />}
    </View>
  );
};

const gameQuestion = 'Who can share games?';
const inviteQuestion = 'Who can invite members?';

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View mt={32}>
    <Text role="heading" style={styles.title}>
      {title.toUpperCase()}
    </Text>
    {children}
  </View>
);

const Field = ({ style, ...input }: TextInputProps) => (
  <TextInput
    testID={input.placeholder}
    placeholderTextColor="#6D7380"
    selectionColor={Colors.BLUE_BLUE_1}
    keyboardAppearance="dark"
    allowFontScaling={false}
    {...input}
    style={[styles.field, style]}
  />
);

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingTop: 28, paddingBottom: 150 },
  title: { ...Typo.CAPITALS_NEXA_BOLD_13, marginBottom: 12 },
  field: {
    flex: 1,
    minWidth: 0,
    padding: 16,
    borderRadius: 12,
    fontFamily: 'Nexa-TextRegular',
    fontSize: 16,
    color: Colors.WHITE_WHITE_1,
    backgroundColor: '#141619',
  },
  name: { height: 54, paddingRight: 52 },
  status: { position: 'absolute', right: 16 },
  bio: { minHeight: 110, lineHeight: 23, textAlignVertical: 'top' },
  fault: { marginTop: 10, fontSize: 15, lineHeight: 21, color: '#F0707A' },
  sports: { flexWrap: 'wrap', gap: 10 },
});

export default NewClub;
