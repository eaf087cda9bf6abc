import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CloseTouch } from '#/shared/common/CloseTouch';
import { Picture } from '#/shared/common/Picture';
import type { PictureSource } from '#/shared/common/pictureSource';
import { Text, TextLanguage, useTextLanguage } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import type { NumberedStage } from '#/shared/running/stages';
import { palette } from '#/shared/style/palette';

interface FrameProps {
  color: string | undefined;
  /** Background of the whole card. */
  picture?: PictureSource;
  /** Shows the picture faintly, so that the whole card is grey. */
  locked?: boolean;
  children: ReactNode;
}

export const StageFrame = ({ color = palette.slate, picture, locked = false, children }: FrameProps) => (
  <View style={[styles.card, { backgroundColor: color }]}>
    {picture ? (
      <Picture source={picture} fit="cover" style={[StyleSheet.absoluteFill, locked && styles.faint]} />
    ) : null}
    {children}
  </View>
);

interface LockProps {
  color: string | undefined;
  locked: boolean;
  /** At the bottom of the card. */
  low?: boolean;
  onPress: () => void;
}

/** Tab with a lock that shows whether the stage is unlocked. A tap shows its reward. */
export function LockTab({ color = palette.slate, locked, low = false, onPress }: LockProps) {
  const say = useSay();
  return (
    <Touch
      label={say('What this stage unlocks', 'สิ่งที่จะได้จากด่านนี้')}
      onPress={onPress}
      style={[styles.tab, low ? styles.low : styles.high, { backgroundColor: color }]}
    >
      <Lock locked={locked} />
    </Touch>
  );
}

const Lock = ({ locked }: { locked: boolean }) => (
  <Picture
    source={locked ? require('#/images/running_track/ic_lock.png') : require('#/images/running_track/ic_unlocked.png')}
    width={18}
    height={18}
  />
);

const rewardOf = (stage: NumberedStage, thai: boolean) =>
  stage.type === 'reward'
    ? {
        name: thai ? stage.reward_name : stage.reward_name_en,
        about: thai ? stage.reward_desc : stage.reward_desc_en,
        picture: stage.fileurl_reward,
      }
    : {
        name: thai ? stage.avatar_name : stage.avatar_name_en,
        about: thai ? stage.avatar_desc : stage.avatar_desc_en,
        picture: stage.fileurl_avatar_no_skill,
      };

/** The reward of a stage, shown in place of its card. */
export function RewardCard({ stage, locked, onClose }: { stage: NumberedStage; locked: boolean; onClose: () => void }) {
  const { name, about, picture } = rewardOf(stage, useTextLanguage() === 'th');
  return (
    <StageFrame color={stage.dark_color}>
      <View style={styles.title}>
        <TextLanguage.Provider value="en">
          <Text font="bold" size={14} color={palette.white} style={styles.words}>
            Stage {stage.no} • Reward
          </Text>
        </TextLanguage.Provider>
        <CloseTouch onPress={onClose}>
          <Picture source={require('#/images/ic_close2_24px.png')} width={24} height={24} tint={palette.white} />
        </CloseTouch>
      </View>
      <View style={styles.reward}>
        <View style={styles.round}>{picture ? <Picture source={picture} width={40} height={40} /> : null}</View>
        <View style={styles.words}>
          <Text font="bold" size={13} color={palette.white} numberOfLines={1}>
            Unlock “{name}”
          </Text>
          <Text size={12} color={palette.white} numberOfLines={2}>
            {about}
          </Text>
        </View>
        <Lock locked={locked} />
      </View>
    </StageFrame>
  );
}

const styles = StyleSheet.create({
  card: { height: 100, borderRadius: 6, overflow: 'hidden' },
  faint: { opacity: 0.3 },
  tab: {
    position: 'absolute',
    right: 0,
    width: 58,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 16,
    borderBottomLeftRadius: 16,
  },
  high: { top: 17 },
  low: { bottom: 14 },
  title: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, paddingTop: 10 },
  reward: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  round: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.47)',
  },
  words: { flex: 1 },
});
