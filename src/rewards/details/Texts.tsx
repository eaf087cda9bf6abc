import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { useRecord } from '#/shared/reading';
import { palette } from '#/shared/style/palette';
import { readMembers } from '../groups/records';
import type { Redemption } from '../redeemed/redemption';
import { RewardDetailsContent } from './RewardDetailsContent';

interface Props {
  description: string;
  redemption: Redemption;
}

const [DETAILS, MEMBERS] = [1, 2];

/** What the reward is and, of one that was redeemed together, by whom. */
export function Texts({ description, redemption: { company, initiate } }: Props) {
  const say = useSay();
  const [tab, setTab] = useState(DETAILS);
  const members = useRecord(readMembers, company, initiate).record ?? [];
  const details = { page: DETAILS, label: say('Reward Details', 'รายละเอียดของรางวัล') };
  const group = { page: MEMBERS, label: `${say('Group Members', 'สมาชิกในกลุ่ม')} (${members.length})` };
  return (
    <View style={styles.content}>
      <View role="tablist" style={styles.titles}>
        {(initiate ? [details, group] : [details]).map(({ page, label }) => (
          <Touch key={page} role="tab" aria-selected={tab === page} onPress={() => setTab(page)}>
            <Text font="bold" size={15} color={tab === page ? '#5513C4' : palette.slate}>
              {label}
            </Text>
          </Touch>
        ))}
      </View>
      <RewardDetailsContent data={description} users={members} tab={tab} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: 24 },
  titles: { flexDirection: 'row', gap: 20 },
});
