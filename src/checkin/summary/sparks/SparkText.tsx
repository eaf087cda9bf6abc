import { StyleSheet, View } from 'react-native';

import { useLanguage } from '#/app/store/language';
import { fontSheet } from '#/shared/common/fontSheet';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { HtmlText } from '#/shared/common/WebPage';
import { useRecord } from '#/shared/reading';
import { palette } from '#/shared/style/palette';
import { readTypePicture } from './records';
import { contentOf, type Spark } from './spark';

/** Heading and text of a spark, beside the icon of its type. */
export function SparkText({ spark, heading = spark.name }: { spark: Spark; heading?: string }) {
  const language = useLanguage();
  const { record: typePicture } = useRecord(readTypePicture, spark.img_spark_type ? undefined : spark.type);
  const picture = spark.img_spark_type || typePicture;
  return (
    <View style={styles.row}>
      {picture && <Picture source={picture} width={32} height={32} />}
      <View style={styles.text}>
        <Text font="bold" size={13} color={palette.white} role="heading">
          {heading}
        </Text>
        <HtmlText key={spark.class_id} label={heading} size={14} color={palette.white} fontSheet={fontSheet(language)}>
          {contentOf(spark, language)}
        </HtmlText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingTop: 18 },
  text: { flex: 1, gap: 6 },
});
