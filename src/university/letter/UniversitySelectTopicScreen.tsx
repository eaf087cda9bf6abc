import { open } from '#/app/router';
import { Text } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { Scene } from '#/shared/scene/Scene';
import { palette } from '#/shared/style/palette';
import { TopicGrid } from '../topics/TopicGrid';
import { Welcome } from './Welcome';

function Caption() {
  const say = useSay();
  return (
    <Text
      font="bold"
      size={16}
      color={palette.ink}
      role="heading"
      style={{ paddingHorizontal: 24, textAlign: 'center' }}
    >
      {say('Select topics that you’re most interested in:', 'เลือกหัวข้อที่คุณสนใจมากที่สุด:')}
    </Text>
  );
}

/** New users choose the topics that they want to follow. */
export class UniversitySelectTopicScreen extends Scene {
  private readonly leave = (): void => open('universitycongrate');

  protected override onBack(): boolean {
    this.leave();
    return true;
  }

  override render() {
    return (
      <Welcome
        picture={require('#/images/university/bg-topics.png')}
        height={130}
        next="GO TO SESSIONS"
        onNext={() => open('university')}
        onClose={this.leave}
      >
        <Caption />
        <TopicGrid />
      </Welcome>
    );
  }
}
