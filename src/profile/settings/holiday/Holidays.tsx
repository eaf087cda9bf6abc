import { StyleSheet, View } from 'react-native';
import { store } from '#/app/store';
import { setModalHolidays, setModalTeamFeedback } from '#/shared/actions';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { Row, Section, Value } from '../rows';
import { changeHoliday } from './changeHoliday';
import { getDateFormatted, type Holiday, noHoliday } from './holiday';
import { attend, attendMeans, redirectMeans, redirectTo } from './redirect';
import { useHoliday } from './useHoliday';

/** Days on which the user gets no questions and no feedback. */
export function Holidays({ leads }: { leads: boolean }) {
  const say = useSay();
  const holiday = useHoliday();
  return (
    <Section title={say('PERSONAL HOLIDAYS', 'วันหยุดของฉัน')}>
      <Text size={13} color={palette.slate} style={styles.words}>
        {say(
          'Set your holidays. Questions and feedback are paused during this period.',
          'ตั้งค่าวันหยุดของคุณ คำถามและฟีดแบ็กจะหยุดชั่วคราวในช่วงเวลานี้',
        )}
      </Text>
      {holiday?.startDate ? (
        <>
          <Days holiday={holiday} />
          {leads && <TeamFeedbackRow holiday={holiday} />}
        </>
      ) : (
        <Touch
          disabled={!holiday}
          onPress={() => store.dispatch(setModalHolidays(true))}
          style={[styles.box, styles.add, !holiday && styles.faint]}
        >
          <Picture source={require('#/images/university/ic_add.png')} width={20} height={20} tint={palette.white} />
          <Text font="bold" size={14} color={palette.white}>
            {say('Add Holidays', 'เพิ่มวันหยุด')}
          </Text>
        </Touch>
      )}
    </Section>
  );
}

function Days({ holiday }: { holiday: Holiday }) {
  const say = useSay();
  return (
    <View style={[styles.box, styles.days]}>
      <Text font="bold" size={14} color={palette.violet}>
        {`${getDateFormatted(holiday.startDate)} to ${getDateFormatted(holiday.endDate)}`}
      </Text>
      <Touch label={say('Remove holidays', 'ลบวันหยุด')} onPress={() => changeHoliday({ ...holiday, ...noHoliday })}>
        <Picture source={require('#/images/ic_close_20px.png')} width={20} height={20} tint={palette.violet} />
      </Touch>
    </View>
  );
}

/** Who receives the team's feedback during the holiday. Without a manager there is no choice. */
function TeamFeedbackRow({ holiday: { redirect_feedback, manager_firstname: manager } }: { holiday: Holiday }) {
  const say = useSay();
  return (
    <>
      <Row
        label={say('Team Feedback', 'ฟีดแบ็กจากทีม')}
        onPress={manager ? () => store.dispatch(setModalTeamFeedback(true)) : undefined}
      >
        <Value link={Boolean(manager)}>{redirect_feedback ? redirectTo(say, manager) : say(...attend)}</Value>
        <Picture source={require('#/images/ic_expand.png')} width={16} height={16} style={!manager && styles.faint} />
      </Row>
      <Text size={13} color={palette.slate} style={styles.words}>
        {redirect_feedback ? redirectMeans(say, manager) : say(...attendMeans)}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  words: { lineHeight: 19 },
  box: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 10,
    marginTop: 12,
    marginBottom: 4,
    paddingHorizontal: 16,
    borderRadius: 22,
  },
  add: { backgroundColor: palette.violet },
  days: { borderWidth: 1, borderColor: palette.violet },
  faint: { opacity: 0.4 },
});
