import { useState } from 'react';
import type { Game } from '@/domain/records';
import { levelsToPick, skillLevelImage } from '@/domain/skill';
import { Range } from '@/features/games/widgets/SkillLevelComponent';
import { back, thisScreen, useParams } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import { ErrorBanner } from '@/ui/ErrorBanner';
import { GradientButton } from '@/ui/GradientButton';
import { LoadingCover } from '@/ui/LoadingCover';
import { Picture } from '@/ui/Picture';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { useTask } from '@/ui/useTask';
import { modifyGameSkillLevel } from './actions';
import { isSameLevels, type Level, levelsOf, toggleLevel } from './levelRules';
import { GameFrame } from './widgets/GameFrame';

/** For whom a game is meant. */
const SkillLevel = () => (
  <GameFrame gameId={useParams('SkillLevel').gameId} heading="Set Skill Level">
    {(game) => <Levels game={game} />}
  </GameFrame>
);

export default SkillLevel;

const Levels = ({ game }: { game: Game }) => {
  const dispatch = useAppDispatch();
  const { isBusy, failure, run } = useTask();
  const stored = levelsOf(game);
  const [edited, setEdited] = useState<Level[]>();
  const picked = edited ?? stored;
  const [refusal, setRefusal] = useState<{ warning: string; time: number; at: number }>();

  const tap = (level: Level) => {
    const next = toggleLevel(picked, level);
    if ('warning' in next) return setRefusal({ ...next, at: Date.now() });
    setRefusal(undefined);
    setEdited(isSameLevels(next, stored) ? undefined : next);
  };

  const save = () =>
    run(async () => {
      const isHere = thisScreen();
      const skill_level = levelsToPick.filter(({ level_type }) => picked.includes(level_type));
      const setting = { skill_filter: game.skill_filter ?? false, skill_level };
      const answer = await dispatch(modifyGameSkillLevel(game._id, setting));
      if (answer.ok && isHere()) back();
      return answer;
    });

  return (
    <>
      <View scroll cStyle={{ paddingTop: 24, paddingBottom: 150 }}>
        <Text role="heading" mh={16} c={Colors.WHITE_WHITE_1} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
          Define the skill level of the game
        </Text>
        <Text mh={16} mt={12} mb={20} c={Colors.WHITE_WHITE_2} style={Typo.BODY_NEXA_TEXT_REGULAR_16}>
          Inform players what is the skill level expected and help them decide whether to join.
        </Text>
        {levelsToPick.map(({ level_type, max_level }) => {
          const { tag, img } = skillLevelImage(max_level);
          const isPicked = picked.includes(level_type);
          return (
            <View
              key={level_type}
              row
              ai="center"
              ph={16}
              pv={18}
              role="checkbox"
              aria-checked={isPicked}
              testID={tag}
              onPress={() => tap(level_type)}
              style={{ gap: 14 }}
            >
              <Picture name={img} width={28} />
              <View f={1}>
                <Text c={Colors.WHITE_WHITE_1} style={Typo.HEADLINEE_NEXA_BOLD_16}>
                  {tag}
                </Text>
                <Range top={Number(max_level)} />
              </View>
              <View center style={[styles.box, isPicked && styles.picked]}>
                {isPicked && <Picture name="tick" width={16} />}
              </View>
            </View>
          );
        })}
      </View>
      <GradientButton
        button_text="Save"
        testID="save"
        isActive={!isSameLevels(picked, stored)}
        onPress={save}
      />
      {refusal && <ErrorBanner key={refusal.at} text={refusal.warning} time={refusal.time} />}
      {failure !== '' && <ErrorBanner text={failure} />}
      {isBusy && <LoadingCover />}
    </>
  );
};

const styles = {
  box: { width: 26, height: 26, borderWidth: 1, borderColor: '#5A6580', borderRadius: 6 },
  picked: { borderColor: Colors.BLUE_BLUE_2, backgroundColor: Colors.BLUE_BLUE_2 },
};
