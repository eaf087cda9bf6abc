import { field } from './field';

/** The sign-in form. What else belongs to it changes with the steps of a sign-in, in signIn.ts. */
export const emailChanged = field('email', '', 'EMAIL_CHANGED');
