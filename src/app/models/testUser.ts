import { models, type UserRow } from '.';

/** For tests: somebody is signed in, and the device holds nothing else. */
export const signInAs = (fields: Partial<UserRow> = {}): UserRow =>
  models.write(() => {
    models.clear();
    const person = { email: 'a@x.com', firstname: 'A', lastname: 'B', company: 'x', language: 'en', get_question: 'Y' };
    return models.create('UserLogin', { ...person, ...fields });
  });
