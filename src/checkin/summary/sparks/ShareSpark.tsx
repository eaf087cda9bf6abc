import { StyleSheet } from 'react-native';
import { useLanguage } from '#/app/store/language';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { sharePicture } from '#/shared/device/share';
import { useSay } from '#/shared/language';
import { type Spark, shareOf } from './spark';

const COLOR = '#69E1D5';

interface Props {
  spark: Spark;
  /** Called with true while the picture is being downloaded. */
  onWait: (waits: boolean) => void;
}

/** Shares the spark's picture with another app. */
export function ShareSpark({ spark, onWait }: Props) {
  const say = useSay();
  const language = useLanguage();
  if (!spark.share_en) return null;
  const onSharePress = () => {
    const address = shareOf(spark, language);
    if (!address) return;
    onWait(true);
    void sharePicture(address, () => onWait(false))
      .catch((error: unknown) => console.warn('The picture was not shared', error))
      .finally(() => onWait(false));
  };
  return (
    <Touch onPress={onSharePress} style={styles.button}>
      <Picture source={require('#/images/spark/ic_share.png')} width={26} height={26} tint={COLOR} />
      <Text font="bold" size={12} color={COLOR}>
        {say('SHARE', 'แชร์')}
      </Text>
    </Touch>
  );
}

const styles = StyleSheet.create({
  button: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 6 },
});
