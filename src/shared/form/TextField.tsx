import type { ComponentProps } from 'react';
import { Field } from '#/shared/common/Field';
import { type FieldName, useForm } from './form';

interface Props extends Omit<ComponentProps<typeof Field>, 'ref' | 'value' | 'onChange' | 'onChangeText'> {
  name: FieldName;
  value: string;
  onChange: (value: string) => void;
}

/** A text of a form. */
export function TextField({ name, onChange, editable = true, ...field }: Props) {
  const { busy, begin, register: hold } = useForm();
  return (
    <Field {...field} ref={hold(name)} editable={editable && !busy} onFocus={() => begin()} onChangeText={onChange} />
  );
}
