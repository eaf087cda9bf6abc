import { useForm } from '#/shared/form/form';
import { TextField } from '#/shared/form/TextField';
import { useSay, type Wording } from '#/shared/language';
import type { Draft } from '../draft';

interface Props {
  placeholder?: Wording;
  caption: Wording;
}

export function Description({ placeholder, caption }: Props) {
  const say = useSay();
  const { draft, change } = useForm<Draft>();
  return (
    <TextField
      name="description"
      multiline
      aria-label={say('Description', 'รายละเอียด')}
      placeholder={placeholder && say(...placeholder)}
      caption={say(...caption)}
      value={draft.description}
      onChange={(description) => change({ description })}
    />
  );
}
