import { ScrollView, StyleSheet, View } from 'react-native';
import { store, useAppSelector } from '#/app/store';
import { changeUser, languageChanged } from '#/shared/actions';
import { Over, OverCard } from '#/shared/common/Dialog';
import { Missing } from '#/shared/common/Missing';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { analytics } from '#/shared/device/analytics';
import { isOnline } from '#/shared/device/connection';
import { useRecord } from '#/shared/reading';
import { request } from '#/shared/records/user';
import { useTimers } from '#/shared/scene/hooks';
import { palette } from '#/shared/style/palette';
import { currentUser } from '#/shared/user';
import type { HostedProps } from '../hosted';
import { readLanguages } from '../languages';

/** Long enough to see what was chosen. */
const PAUSE = 100;

function choose(language: string): void {
  const user = currentUser();
  if (!user || !isOnline()) return;
  request('language', user.email, { value: language }).catch((error: unknown) =>
    console.warn('The language did not reach the cloud', error),
  );
  store.dispatch(changeUser({ language }));
  store.dispatch(languageChanged(language));
  analytics.event('Profilesettings', {
    company: user.company,
    user: user.email,
    page: 'ChangeLanguage',
    item: language,
  });
}

/** The language of the whole app. */
export function LanguagePicker({ visible, onClose }: HostedProps) {
  const current = useAppSelector((state) => state.main.language);
  const { record: languages, ...reading } = useRecord(readLanguages);
  const after = useTimers();
  return (
    <Over visible={visible} dim={0.34} label="Language preference" onClose={onClose} onTapBeside={onClose}>
      <OverCard style={styles.card}>
        <Text font="bold" size={12} color={palette.slate} style={styles.title}>
          LANGUAGE PREFERENCE
        </Text>
        <ScrollView style={styles.list}>
          {languages?.map(({ code, name }) => (
            <Touch
              key={code}
              role="radio"
              aria-checked={code === current}
              onPress={() => {
                choose(code);
                after(PAUSE, onClose);
              }}
              style={styles.row}
            >
              <View style={styles.mark}>
                {code === current && (
                  <Picture source={require('#/images/profile_messages/ic_check.png')} width={20} height={20} />
                )}
              </View>
              <Text size={16} color={palette.ink}>
                {name}
              </Text>
            </Touch>
          )) ?? <Missing {...reading} />}
        </ScrollView>
      </OverCard>
    </Over>
  );
}

const styles = StyleSheet.create({
  card: { width: 260, paddingVertical: 12 },
  title: { paddingHorizontal: 24, paddingVertical: 8 },
  list: { flexGrow: 0, maxHeight: 240 },
  row: { height: 48, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 24 },
  mark: { width: 20 },
});
