import { ScrollView } from 'react-native';
import type { FormPageProps } from './FormPage';

/** An iPhone's list makes room by itself, and brings the field into sight. */
export const FormPage = (page: FormPageProps) => (
  <ScrollView keyboardShouldPersistTaps="handled" automaticallyAdjustKeyboardInsets {...page} />
);
