import { StyleSheet, View } from 'react-native';
import { useCompany } from '#/shared/company';
import { useSay, type Wording } from '#/shared/language';
import { Question, TextBox } from '../formParts';
import { Levels } from '../Levels';
import { companyLevels, HIGHEST_LEVEL, levels, toggleLevel } from '../workLevels';
import { FormStep, Hint, NextButton, type StepProps } from './FormStep';
import { checkEnableRateContributions } from './ratings';

/** How to reach the next level, for each level except the highest. */
const next: readonly Wording[] = [
  ['meet your expectations', 'ทำได้ตามความคาดหมาย'],
  ['exceed your expectations', 'ทำได้เกินความคาดหมาย'],
  ['be truly outstanding', 'โดดเด่นและน่าจับตามอง'],
];

/** The question about each level. */
const questionFor = (name: string, level: number): Wording =>
  level === HIGHEST_LEVEL
    ? [`What makes ${name} Truly Outstanding?`, `อะไรที่ทำให้ ${name} โดดเด่นและน่าจับตามอง?`]
    : [`What does ${name} need to do to ${next[level]?.[0]}?`, `อะไรที่ ${name} ต้องทำเพื่อให้ ${next[level]?.[1]}?`];

const hintFor = (name: string, level: number): Wording =>
  level === HIGHEST_LEVEL
    ? [`Share what makes ${name} a standout (required)`, `อธิบายสิ่งที่ทำให้ ${name} โดดเด่น (ต้องระบุ)`]
    : [`Share what ${name} can do here (required)`, `แชร์สิ่งที่ ${name} สามารถทำเพิ่มเติมที่นี่ (ต้องระบุ)`];

/** Third step: rate the colleague's overall performance, and explain the rating. */
export function Contributions({ name, form, change }: StepProps) {
  const say = useSay();
  const { suggest } = useCompany();
  const isComplete = checkEnableRateContributions(form);
  const isOpen = isComplete && form.contributing;
  const icon = require('#/images/new_peer_feedback/overall_rating.png');
  if (!form.ratings) {
    return <FormStep icon={icon} title={say('Rate their overall performance', 'ให้คะแนนการทำงานโดยรวม')} later />;
  }
  const { level = 0, tapped, explanation } = form;
  return (
    <>
      {!isOpen && <NextButton onPress={isComplete ? () => change({ contributing: true }) : undefined} />}
      <FormStep
        icon={icon}
        title={say('Rate their contributions to company goals', 'ให้คะแนนผลงานตามเป้าหมายขององค์กร')}
        later={!isOpen}
      >
        {isOpen ? (
          <>
            <Levels
              levels={levels.slice(0, companyLevels(suggest).length)}
              chosen={form.level}
              onPick={(picked) => change(toggleLevel(form, picked))}
            />
            {tapped === undefined ? (
              <Hint>
                {say(
                  `Provide a rating based on ${name}’s overall performance, her contributions to company goals`,
                  `ให้คะแนนโดยอ้างอิงจากการทำงานในภาพรวมของ ${name} และการมีส่วนร่วมต่อเป้าหมายขององค์กร`,
                )}
              </Hint>
            ) : (
              <View style={styles.why}>
                <Question>{say(...questionFor(name, level))}</Question>
                <TextBox
                  height={70}
                  value={explanation}
                  onChangeText={(text) => change({ explanation: text })}
                  placeholder={say(...hintFor(name, level))}
                />
              </View>
            )}
          </>
        ) : (
          <Hint>
            {say(
              'Complete each skill rating by selecting attributes and providing an example',
              'ให้คะแนนแต่ละทักษะ โดยใส่คุณสมบัติพร้อมยกตัวอย่าง',
            )}
          </Hint>
        )}
      </FormStep>
    </>
  );
}

const styles = StyleSheet.create({ why: { gap: 8 } });
