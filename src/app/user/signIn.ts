import { initMyUser } from '#/app/actions/user';
import { models } from '#/app/models';
import { open } from '#/app/router';
import { type Deferred, types } from '#/app/store';
import { signInToCloud } from '#/shared/records/session';
import { readUser, updateUser } from '#/shared/records/user';
import { noteSignIn, rowFromCloud } from './refresh';

/**
 * Turns a proven address into a signed-in app: one fresh user row on an emptied device.
 * Returns whether it succeeded; a failure leaves the device as it was.
 */
export const signInUserSetUp =
  (email: string): Deferred<Promise<boolean>> =>
  async (dispatch) => {
    try {
      await signInToCloud();
      const record = await readUser(email);
      if (!record) throw new Error('There is no record of this user');
      const values = await rowFromCloud(record);
      // Signing in is agreeing to the data-use policy; the scene says so above its button.
      void updateUser(email, { policy: true });
      models.write(() => {
        models.clear();
        models.create('UserLogin', values);
      });
      noteSignIn();
      dispatch({ type: types.LOGIN_USER_SUCCESS, payload: { email } });
      dispatch(initMyUser());
      open('main');
      return true;
    } catch (error) {
      console.warn('The sign-in was not completed', error);
      dispatch({ type: types.LOGIN_USER_FAIL });
      return false;
    }
  };
