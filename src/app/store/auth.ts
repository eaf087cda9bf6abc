import { field } from './field';

/** The sign-in form's e-mail address. Its other fields change with the steps of a sign-in, in signIn.ts. */
export const emailChanged = field('email', '', 'EMAIL_CHANGED');
