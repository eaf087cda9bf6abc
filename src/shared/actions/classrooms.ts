import { currentPlace, isOnTop, open, pop } from '#/app/router';
import type { Deferred, MyUser } from '#/app/store';
import { classdetailReload, reloadClassRoomTopicList, stDate, universityReload } from '#/app/store/main';
import {
  addLeader,
  changeSession,
  changeTopic,
  createSession,
  followTopic,
  type SessionContent,
  type Topic,
} from '#/shared/records/classrooms';

/** Whether the work was done; what failed is only logged. */
async function succeeds(work: Promise<unknown>): Promise<boolean> {
  try {
    await work;
    return true;
  } catch (error) {
    console.warn('The university did not save', error);
    return false;
  }
}

/**
 * Saves the session form and leaves it. `existing` is the session being edited or, without an id, copied.
 * Returns whether it was saved: if not, the form stays as it is.
 */
export const createClassRoom =
  (content: SessionContent, existing: { id_primary?: string } | undefined, user: MyUser): Deferred<Promise<boolean>> =>
  async (dispatch) => {
    const form = currentPlace();
    const id = existing?.id_primary;
    const isSaved = id
      ? await succeeds(changeSession(id, content, user))
      : (await createSession(content, user)) === 'done';
    if (!isSaved) return false;
    dispatch(stDate(Date.now()));
    if (id) dispatch(classdetailReload('Y'));
    else if (!existing) dispatch(universityReload('Y'));
    // Offline, the confirmation may come long after the user has gone elsewhere.
    if (!isOnTop(form)) return true;
    if (existing && !id) open('university');
    else pop();
    return true;
  };

const thenReloadTopics =
  (work: () => Promise<void>): Deferred<Promise<boolean>> =>
  async (dispatch) => {
    const isDone = await succeeds(work());
    if (isDone) dispatch(reloadClassRoomTopicList(true));
    return isDone;
  };

export const editClassroomTopic = (field: 'name' | 'image' | 'delete', user: MyUser, topic: Topic, value: unknown) =>
  thenReloadTopics(() => changeTopic(field, user, topic, value));

export const clickFollowTopic = (user: MyUser, topic: Topic, follow: boolean) =>
  thenReloadTopics(() => followTopic(user, topic, follow));

export const saveLeaderToTopic =
  (user: MyUser, key: string): Deferred<Promise<boolean>> =>
  () =>
    succeeds(addLeader(user, key));
