import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Tabs } from '#/shared/common/Tabs';
import { Text } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { useRecord } from '#/shared/reading';
import type { Redemption } from '#/shared/records/redemptions';
import { palette } from '#/shared/style/palette';
import { readGroup } from '../groups/records';
import { RewardDetailsContent } from './RewardDetailsContent';

interface Props {
  description: string;
  redemption: Redemption;
}

/** Number of the first tab in `RewardDetailsContent`. */
const DETAILS = 1;

/** Tabs with the reward's description and, for a group reward, its members. */
export function DetailTabs({ description, redemption: { company, initiate } }: Props) {
  const say = useSay();
  const [tab, setTab] = useState(DETAILS);
  const members = useRecord(readGroup, company, initiate).record?.users ?? [];
  const details = say('Reward Details', 'รายละเอียดของรางวัล');
  const group = `${say('Group Members', 'สมาชิกในกลุ่ม')} (${members.length})`;
  return (
    <View style={styles.content}>
      <Tabs
        tabs={initiate ? [details, group] : [details]}
        activeTab={tab - DETAILS}
        goToPage={(index) => setTab(DETAILS + index)}
        style={styles.titles}
      >
        {(label, isShown) => (
          <Text font="bold" size={15} color={isShown ? '#5513C4' : palette.slate}>
            {label}
          </Text>
        )}
      </Tabs>
      <RewardDetailsContent data={description} users={members} tab={tab} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: 24 },
  titles: { flexDirection: 'row', gap: 20 },
});
