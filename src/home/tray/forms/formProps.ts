import type { WelcomeTexts } from '../records';
import type { TrayRequest } from '../requests';
import type { Submission } from '../useTray';

/** What the panel gives to each form. */
export interface FormProps {
  request: TrayRequest;
  /** The user's last welcome, to start the next one from. */
  welcome: WelcomeTexts;
  /** Ends when the answer is sent, or was refused: then the form's foot says why. */
  send(submission: Submission): void;
}
