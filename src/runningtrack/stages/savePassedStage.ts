import { newDocumentId, runTransaction } from '#/shared/records/firestore';
import { eventsPath, logPath, type Runner, type RunnerEvent, runnerPath } from '#/shared/running/records';
import { type NumberedStage, nextStage, passedStage, stageNews, stagesAt } from '#/shared/running/stages';
import { deviceTime } from '#/shared/time';

const stagesOf = (stages: readonly NumberedStage[], { distance = 0 }: Runner) =>
  stagesAt(
    stages.map((data) => ({ id: data.key, data })),
    distance,
  );

/** Whether the runner's next stage differs from the stored one. */
export const hasPassedStage = (stages: readonly NumberedStage[], runner: Runner): boolean =>
  stages.length > 0 && passedStage(stagesOf(stages, runner), runner.stages_key) !== undefined;

/**
 * Stores the runner's next stage, and adds an event about the one passed. In a transaction, so that several phones add
 * it only once.
 */
export async function savePassedStage(stages: readonly NumberedStage[], email: string): Promise<void> {
  const [event, log] = await Promise.all([newDocumentId(eventsPath(email)), newDocumentId(logPath(email))]);
  await runTransaction(async ({ read, set, update }) => {
    const runner = await read<Runner>(runnerPath(email));
    const all = runner && stagesOf(stages, runner);
    const next = all && passedStage(all, runner.stages_key);
    if (!next) return;
    update<Runner>(runnerPath(email), { stages_key: next.stages_key });
    if (!next.passed) return;
    const news = stageNews(next.passed, nextStage(all), runner, deviceTime());
    set<RunnerEvent>(`${eventsPath(email)}/${event}`, news.event);
    set(`${logPath(email)}/${log}`, news.log);
  });
}
