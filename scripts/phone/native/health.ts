import type { Answers } from './answers';
import type { Memory, Native } from './Native';
import { quiet } from './quiet';
import { showSystemPage } from './showSystemPage';

interface Permission {
  accessType: string;
  recordType: string;
}

/** Simulates Android's Health Connect. */
export function createHealthConnect(native: Native) {
  const { answers } = native;
  const { asked } = native.memory;
  const granted = async (): Promise<Permission[]> =>
    ['Distance', 'Steps', 'SleepSession']
      .filter((recordType) => answers.health && asked.has(recordType))
      .map((recordType) => ({ accessType: 'read', recordType }));
  return {
    getSdkStatus: async () => 3,
    initialize: async () => true,
    getGrantedPermissions: granted,
    requestPermission: async (wanted: Permission[]) => {
      await showSystemPage(native);
      for (const { recordType } of wanted) asked.add(recordType);
      return granted();
    },
    openHealthConnectSettings: () => void showSystemPage(native),
    aggregateRecord: async () => ({ DISTANCE: { inMeters: 3200 }, COUNT_TOTAL: 4100 }),
    readRecords: async () => ({ records: [] }),
  };
}

/** Simulates HealthKit, as an object of react-native-nitro-modules. */
export function createHealthKit(answers: Answers, { asked }: Memory) {
  const health = quiet({
    isHealthDataAvailable: () => true,
    getRequestStatusForAuthorization: async () => (asked.has('health') ? 2 : 1),
    requestAuthorization: async () => {
      asked.add('health');
      return answers.health;
    },
    querySources: async () => [],
    queryStatisticsCollectionForQuantity: async () => [],
    queryQuantitySamples: async () => [],
    queryCategorySamples: async () => [],
  });
  return {
    createHybridObject: () => health,
    hasHybridObject: () => true,
    isHybridObject: () => true,
    box: (value: unknown) => value,
    updateMemorySize() {},
  };
}
