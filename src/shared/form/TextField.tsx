import type { ComponentProps } from 'react';
import { Field } from '#/shared/common/Field';
import { type FieldName, useForm } from './form';

interface Props extends Omit<ComponentProps<typeof Field>, 'ref' | 'value' | 'onChange' | 'onChangeText'> {
  name: FieldName;
  value: string;
  onChange: (value: string) => void;
}

export function TextField({ name, onChange, editable = true, ...field }: Props) {
  const { busy, begin, register } = useForm();
  return (
    <Field
      {...field}
      ref={register(name)}
      editable={editable && !busy}
      onFocus={() => begin()}
      onChangeText={onChange}
    />
  );
}
