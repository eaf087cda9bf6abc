import { StyleSheet } from 'react-native';
import { Tabs } from '#/shared/common/Tabs';
import { Text } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { type Period, periods } from '#/shared/running/records';
import { palette } from '#/shared/style/palette';
import { skyPill } from '../sky/skyPill';
import { useHeaderPositions } from './useHeaderPositions';

const names: Readonly<Record<Period, readonly [string, string]>> = {
  daily: ['TODAY', 'วันนี้'],
  weekly: ['WEEK', 'สัปดาห์'],
  monthly: ['MONTH', 'เดือน'],
};

interface Props {
  period: Period;
  onChange: (period: Period) => void;
}

export function PeriodTabs({ period, onChange }: Props) {
  const say = useSay();
  return (
    <Tabs
      tabs={periods.map((one) => say(...names[one]))}
      activeTab={periods.indexOf(period)}
      goToPage={(index) => onChange(periods[index] ?? 'daily')}
      style={[styles.row, { top: useHeaderPositions().tabs }]}
      tabStyle={(isShown) => [styles.tab, isShown && styles.shown]}
    >
      {(name) => (
        <Text font="bold" size={11} color={palette.white} fixed>
          {name}
        </Text>
      )}
    </Tabs>
  );
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    zIndex: 1,
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 16,
  },
  tab: { width: 80, height: 24, borderRadius: 12, alignItems: 'center', justifyContent: 'center', ...skyPill },
  shown: { backgroundColor: 'rgba(0, 0, 0, 0.64)' },
});
