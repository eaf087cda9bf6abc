import { currentPlace, isOnTop, open, pop } from '#/app/router';
import type { Deferred, MyUser } from '#/app/store';
import { classdetailReload, reloadClassRoomTopicList, stDate, universityReload } from '#/app/store/main';
import {
  addLeader,
  changeSession,
  changeTopic,
  createSession,
  followTopic,
  type Topic,
} from '#/shared/records/classrooms';
import type { Stored } from '#/shared/records/database';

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
  (content: Stored, existing: Stored | undefined, user: MyUser): Deferred<Promise<boolean>> =>
  async (dispatch) => {
    const form = currentPlace();
    const id: string | undefined = existing?.id_primary;
    const saved = await succeeds(id ? changeSession(id, content, user) : createSession(content, user));
    if (!saved) return false;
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
