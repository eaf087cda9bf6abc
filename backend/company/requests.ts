import type { Cloud, Feature, Fields } from './feature';
import { timeOf, userOf, userPath } from './records';

/**
 * What a request changes in the record of the user who sent it; keys may be paths. `now` is the user's time; other
 * records are changed through `cloud`.
 */
export type Answer = (request: Fields, user: Fields, now: string, cloud: Cloud) => Fields;
export type Answers = Record<string, Answer>;

const answerTo = (answers: Answers, type: unknown): Answer | undefined =>
  typeof type === 'string' && Object.hasOwn(answers, type) ? answers[type] : undefined;

function apply(cloud: Cloud, answer: Answer | undefined, request: Fields, email: string): void {
  const user = userOf(cloud, email);
  if (!answer || !user) return;
  const changes = answer(request, user, timeOf(cloud, user), cloud);
  if (Object.keys(changes).length > 0) cloud.update(userPath(email), changes);
}

/**
 * The three places where the app leaves requests. `queued` come as new children, each taken once and removed; those of
 * types that no feature answers yet stay. `latest` share one record a user, of which only the name of the answered
 * request goes; `single` sets one field.
 */
export function requests({ queued, latest, single }: Record<'queued' | 'latest' | 'single', Answers>): Feature {
  function take(cloud: Cloud, key: string): void {
    const request = cloud.get(`users_update3/${key}`);
    if (!request) return;
    const answer = answerTo(queued, request.type ?? 'version');
    if (!answer) return;
    cloud.remove(`users_update3/${key}`);
    apply(cloud, answer, request, request.email);
  }

  return {
    reactions(on) {
      on.onValue('users_update3/{key}', ({ cloud, params }) => take(cloud, params.key ?? ''));
      // Whatever a stopped server has left behind.
      on.onMinute((cloud) => Object.keys(cloud.get('users_update3') ?? {}).forEach((key) => take(cloud, key)));

      on.onValue('users_update2/{user}', ({ cloud, params, path, after }) => {
        const answer = answerTo(latest, after?.update);
        if (!after || !answer) return;
        apply(cloud, answer, after, params.user ?? '');
        // Only a change is noticed, and the same request may well come again.
        if (cloud.get(`${path}/update`) === after.update) cloud.remove(`${path}/update`);
      });
      on.onValue('users_update/{user}', ({ cloud, params, after }) => {
        if (after?.type) apply(cloud, answerTo(single, after.type), after, params.user ?? '');
      });
    },
  };
}
