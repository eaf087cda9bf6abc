import { useSay, type Wording } from '#/shared/language';
import { useForm } from '../form';
import { TextField } from './TextField';

interface Props {
  placeholder?: Wording;
  caption: Wording;
}

export function Description({ placeholder, caption }: Props) {
  const say = useSay();
  const { draft, change } = useForm();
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
