import { store } from '#/app/store';
import { useLanguage } from '#/app/store/language';
import { changeUser, languageChanged } from '#/shared/actions';
import type { HostedProps } from '#/shared/common/hosted';
import { Missing } from '#/shared/common/Missing';
import { analytics } from '#/shared/device/analytics';
import { isOnline } from '#/shared/device/connection';
import { inBackground } from '#/shared/inBackground';
import { useRecord } from '#/shared/reading';
import { request } from '#/shared/records/user';
import { useTimers } from '#/shared/scene/hooks';
import { currentUser } from '#/shared/user';
import { ChoiceCard } from '../dialogs/ChoiceCard';
import { readLanguages } from '../records';

/** Long enough to see what was chosen. */
const PAUSE = 100;

function choose(language: string): void {
  const user = currentUser();
  if (!user || !isOnline()) return;
  inBackground(request('language', user.email, { value: language }), 'The language did not reach the cloud');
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
  const current = useLanguage();
  const { record: languages, ...reading } = useRecord(readLanguages);
  const after = useTimers();
  return (
    <ChoiceCard
      visible={visible}
      onClose={onClose}
      title="LANGUAGE PREFERENCE"
      choices={languages?.map(({ code, name }) => ({ key: code, text: name }))}
      chosen={current}
      onChoose={(code) => {
        choose(code);
        after(PAUSE, onClose);
      }}
    >
      <Missing {...reading} />
    </ChoiceCard>
  );
}
