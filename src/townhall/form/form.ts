import { createContext, useContext } from 'react';
import type { TextInput } from 'react-native';
import type { PostKind } from '#/shared/records/posts';
import type { Draft, FieldName } from './draft';

/** What the fields of a form share. */
export interface Form {
  kind: PostKind;
  draft: Draft;
  /** It is being written: nothing can be changed. */
  busy: boolean;
  change(change: Partial<Draft>): void;
  /** Something else than the audience is filled in now. */
  begin(): void;
  /** Keeps hold of a field, which takes the focus when its text is missing. */
  hold(name: FieldName): (field: TextInput | null) => void;
}

const FormContext = createContext<Form | null>(null);
export const FormProvider = FormContext.Provider;

export function useForm(): Form {
  const form = useContext(FormContext);
  if (!form) throw new Error('This field belongs into a form');
  return form;
}
