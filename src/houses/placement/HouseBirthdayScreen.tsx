import { StyleSheet } from 'react-native';
import { open } from '#/app/router';
import { store } from '#/app/store';
import { changeUser } from '#/shared/actions';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { currentUser } from '#/shared/user';
import { BackStep } from './BackStep';
import { birthdayOf } from './birthday';
import { Clouds } from './Clouds';
import { type Day, DayChoice } from './DayChoice';
import { calculateHouseId } from './houseRule';
import { NextStep } from './NextStep';
import { grounds, Page } from './Page';
import { PlacementScene } from './PlacementScene';
import { Title } from './words';

interface BirthdayProps {
  day: Day;
  onChange: (day: Day) => void;
  onDone: () => void;
  onBack?: () => void;
  onClose: () => void;
}

function Birthday({ day, onChange, onDone, onBack, onClose }: BirthdayProps) {
  const say = useSay();
  return (
    <Page
      ground={grounds.story}
      backdrop={<Clouds />}
      foot={
        <>
          {onBack && <BackStep onPress={onBack} />}
          <NextStep onPress={onDone}>{say('DONE', 'เสร็จ')}</NextStep>
        </>
      }
      onClose={onClose}
    >
      <Picture source={require('#/images/houses_step/birthday.png')} width={232} height={150} />
      <Text size={16} color={palette.white} style={styles.lead}>
        {say('And finally, to analyze your cosmic power', 'และสุดท้าย วิเคราะห์พลังจักรวาลของคุณ')}
      </Text>
      <Title>{say('When is your birthday?', 'วันเกิดของคุณคือเมื่อไหร่?')}</Title>
      <DayChoice value={day} onChange={onChange} />
    </Page>
  );
}

interface Props {
  /** The nine answers. Missing if the user has a house and only lacks a birthday. */
  answers?: readonly number[];
}

interface State {
  day: Day;
}

/** The last step of the questions. The house is calculated while the user selects the date. */
export class HouseBirthdayScreen extends PlacementScene<Props, State> {
  override state: State = { day: {} };
  private house?: Promise<string>;
  private isDone = false;

  protected override opened(): void {
    const { answers } = this.props;
    if (answers) this.house = calculateHouseId(answers);
  }

  private readonly done = async (): Promise<void> => {
    const { month, day } = this.state.day;
    if (!month || !day || this.isDone) return;
    this.isDone = true;
    const house_id = await this.house;
    if (!this.mounted) return;
    // Keeps the house from the server if a refresh of the user has loaded one since.
    const placed = currentUser()?.house_id || house_id;
    store.dispatch(changeUser({ birthday: birthdayOf(month, day), ...(placed && { house_id: placed }) }));
    open('housebeingplaced');
  };

  private readonly back = (): void => {
    if (!this.isDone) open('housequiz9', { answers: this.props.answers?.slice(0, -1) });
  };

  protected override onBack(): boolean {
    if (this.props.answers) this.back();
    else this.leave();
    return true;
  }

  override render() {
    return (
      <Birthday
        day={this.state.day}
        onChange={(day) => this.setState({ day })}
        onDone={() => void this.done()}
        onBack={this.props.answers && this.back}
        onClose={this.leave}
      />
    );
  }
}

const styles = StyleSheet.create({ lead: { marginTop: 10, textAlign: 'center' } });
