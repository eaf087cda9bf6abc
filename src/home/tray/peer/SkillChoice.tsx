import { startTransition, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay, type Wording } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { frame, growth, strength } from '../colours';
import type { Skill } from '../records';
import { useSkillName } from '../skillName';
import { FormStep, NextButton, type StepProps } from './FormStep';
import type { SkillKind } from './ratings';
import { SkillPicker } from './SkillPicker';

const fields: readonly { kind: SkillKind; colour: string; question(name: string): Wording; hint: Wording }[] = [
  {
    kind: 'excel',
    colour: strength,
    question: (name) => [`What does ${name} excel at?`, `อะไรที่ ${name} ทำได้ดี?`],
    hint: ['Select up to 2 skills', 'เลือกได้สูงสุด 2 ทักษะ'],
  },
  {
    kind: 'improve',
    colour: growth,
    question: (name) => [`What area could ${name} further improve at?`, `จุดไหนที่ ${name} สามารถปรับให้ดียิ่งขึ้นได้?`],
    hint: ['Select a skill (required)', 'เลือกทักษะ (ต้องระบุ)'],
  },
];

interface Props extends StepProps {
  /** Called instead of a change once the skills have been rated, because changing them would delete the ratings. */
  onEdit(): void;
  onNext(): void;
}

/** First step: choose the colleague's strengths and one area to improve. */
export function SkillChoice({ name, form, change, onEdit, onNext }: Props) {
  const say = useSay();
  const [picking, setPicking] = useState<SkillKind>();
  const isSettled = form.ratings !== undefined;
  return (
    <>
      <FormStep
        icon={isSettled ? require('#/images/university/ic_check.png') : require('#/images/spark/ic_skill.png')}
        title={say('Identify strengths & opportunities', 'ระบุจุดแข็งและจุดที่อยากเสริม')}
      >
        {fields.map(({ kind, colour, question, hint }) => (
          <View key={kind} style={styles.question}>
            <Text size={13} color={palette.ink}>
              {say(...question(name))}
            </Text>
            <View style={styles.field}>
              <Touch
                label={say(...hint)}
                onPress={isSettled ? onEdit : () => startTransition(() => setPicking(kind))}
                style={StyleSheet.absoluteFill}
              />
              {form[kind].length === 0 && (
                <Text size={13} color={palette.slate} style={styles.hint}>
                  {say(...hint)}
                </Text>
              )}
              {form[kind].map((skill) => (
                <Chip
                  key={skill.key}
                  skill={skill}
                  colour={colour}
                  onRemove={
                    isSettled ? onEdit : () => change({ [kind]: form[kind].filter(({ key }) => key !== skill.key) })
                  }
                />
              ))}
            </View>
          </View>
        ))}
      </FormStep>
      {!isSettled && <NextButton onPress={form.improve.length > 0 ? onNext : undefined} />}
      {picking && (
        <SkillPicker
          kind={picking}
          name={name}
          chosen={form[picking]}
          onClose={() => setPicking(undefined)}
          onSubmit={(skills) => {
            change({ [picking]: skills });
            setPicking(undefined);
          }}
        />
      )}
    </>
  );
}

interface ChipProps {
  skill: Skill;
  colour: string;
  onRemove(): void;
}

function Chip({ skill, colour, onRemove }: ChipProps) {
  const say = useSay();
  const name = useSkillName()(skill);
  return (
    <View style={[styles.chip, { backgroundColor: colour }]}>
      <Text font="bold" size={13} color={palette.white}>
        {name}
      </Text>
      <Touch label={say(`Remove ${name}`, `ลบ ${name}`)} onPress={onRemove}>
        <Picture source={require('#/images/ic_close_20px.png')} width={16} height={16} tint={palette.white} />
      </Touch>
    </View>
  );
}

const styles = StyleSheet.create({
  question: { gap: 8 },
  hint: { pointerEvents: 'none' },
  field: {
    minHeight: 48,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
    padding: 8,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: frame,
    backgroundColor: palette.white,
  },
  chip: { height: 30, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 10, borderRadius: 4 },
});
