import { StyleSheet } from 'react-native';
import { Text } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import type { Review } from '../review';
import { Answer } from './Answer';
import { StepButton } from './StepButton';
import { StepCard, type StepHead } from './StepCard';

interface Props {
  head: StepHead;
  review: Review;
  /** Text of this field in the last review. */
  previous?: string;
  onChange: (changed: Partial<Review>) => void;
  onNext: () => void;
}

/** Step for the manager's wishes until the next review, and for a skill to develop. Both texts may stay empty. */
export function NextPeriod({ head, review, previous, onChange, onNext }: Props) {
  const say = useSay();
  const { firstname: name = '' } = head.person;
  const about = (before: string, after: string, thai: string) =>
    say(
      `${say(before)} ${name} ${say(after)}`,
      thai.replace('%', () => name),
    );
  return (
    <StepCard {...head} foot={<StepButton onPress={onNext}>{say('NEXT', 'ถัดไป')}</StepButton>}>
      <Answer
        label={about(
          'What would you like to see from',
          'in the next review period?',
          'คุณอยากเห็นอะไรจาก % ในรอบการประเมินถัดไป?',
        )}
        placeholder={say(
          'Share specific goals, targets, or outcomes you’d like to see achieved',
          'แชร์เป้าหมาย หรือผลลัพธ์ที่คุณอยากเห็นความสำเร็จ (ระบุแบบเจาะจง)',
        )}
        value={review.notes}
        onChange={(notes) => onChange({ notes })}
        previous={previous}
        height={110}
      />
      <Answer
        label={about(
          'What skill would you recommend',
          'develop to elevate their performance?',
          'ทักษะอะไรที่หาก % ได้มีโอกาสพัฒนา น่าจะช่วยให้ทำงานออกมาได้ดียิ่งขึ้น?',
        )}
        placeholder={say('e.g., Enterprise Deal Negotiation', 'เช่น ทักษะการเจรจาปิดดีลกับองค์กรขนาดใหญ่')}
        value={review.focus}
        onChange={(focus) => onChange({ focus })}
        height={64}
      />
      <Text size={12} color={palette.slate} style={styles.hint}>
        {say(
          `${say('Be as specific as possible, your input helps create personalized learning content for')} ${name}`,
          `ช่วยเขียนให้ละเอียดที่สุด เพื่อให้นำไปออกแบบเนื้อหาการเรียนรู้ที่เหมาะกับ ${name} จริงๆ`,
        )}
      </Text>
    </StepCard>
  );
}

const styles = StyleSheet.create({ hint: { lineHeight: 17 } });
