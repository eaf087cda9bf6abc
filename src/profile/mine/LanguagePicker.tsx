import { store } from '#/app/store';
import { useLanguage } from '#/app/store/language';
import { setLanguage } from '#/shared/actions';
import type { HostedProps } from '#/shared/common/hosted';
import { Missing } from '#/shared/common/Missing';
import { analytics } from '#/shared/device/analytics';
import { useRecord } from '#/shared/reading';
import { useTimers } from '#/shared/scene/hooks';
import { currentUser } from '#/shared/user';
import { ChoiceCard } from '../dialogs/ChoiceCard';
import { readLanguages } from '../records';
import { change } from '../settings/change';

/** Long enough to see what was chosen. */
const PAUSE = 100;

const choose = (language: string): void =>
  change('language', language, () => {
    store.dispatch(setLanguage(language));
    const { company, email } = currentUser() ?? {};
    analytics.event('Profilesettings', { company, user: email, page: 'ChangeLanguage', item: language });
  });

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
