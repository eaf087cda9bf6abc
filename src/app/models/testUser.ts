import { models, type UserRow } from '.';

/** Signs in a user for a test, and deletes everything else on the device. */
export const signInAs = (fields: Partial<UserRow> = {}): UserRow =>
  models.write(() => {
    models.clear();
    const person = { email: 'a@x.com', firstname: 'A', lastname: 'B', company: 'x', language: 'en', get_question: 'Y' };
    return models.create('UserLogin', { ...person, ...fields });
  });
