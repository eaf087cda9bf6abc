import { useImperativeHandle, useState } from 'react';
import { Keyboard } from 'react-native';
import { DateTime } from '#/shared/common/dates/DateTime';
import { useForm } from '#/shared/form/form';
import { useSay } from '#/shared/language';
import { dayjs } from '#/shared/time';
import type { Draft } from '../draft';
import { PickerField } from './ChoiceField';

/** Field for the session's start. */
export function StartField() {
  const say = useSay();
  const { draft, busy, active, change, begin, register: hold } = useForm<Draft>();
  /** When the picker was opened. Earlier times can't be chosen. */
  const [since, setSince] = useState<Date>();
  const pick = () => {
    Keyboard.dismiss();
    begin('begins');
    setSince(new Date());
  };
  useImperativeHandle(hold('begins'), () => ({ focus: pick }));
  return (
    <>
      <PickerField
        label={say('Date & Time', 'วันและเวลา')}
        caption={say('When', 'เมื่อไร')}
        value={draft.begins && dayjs(draft.begins).format('MMM D [at] h:mm A')}
        icon={require('#/images/university/calendar.png')}
        active={active === 'begins'}
        disabled={busy}
        onPress={pick}
      />
      {since && (
        <DateTime
          value={draft.begins || undefined}
          earliest={since}
          onCancel={() => {
            setSince(undefined);
            begin();
          }}
          onConfirm={(begins) => {
            change({ begins });
            setSince(undefined);
          }}
        />
      )}
    </>
  );
}
