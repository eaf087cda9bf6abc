import type { WelcomeTexts } from '../records';
import type { TrayRequest } from '../requests';
import type { Submission } from '../useTray';

/** Props that the panel passes to each form. */
export interface FormProps {
  request: TrayRequest;
  /** The texts of the user's last welcome, as initial values. */
  welcome: WelcomeTexts;
  /** Sends the answer. If that fails, the `ShareBar` shows why. */
  send(submission: Submission): void;
}
