import type { Cloud, Fields } from './feature';

export interface Push {
  to: string;
  text: string;
  sent: string;
  /** What the app gets when the notification is opened: its `type`, and what that needs. */
  data: Fields;
}

/** Browsers get no push notifications: this one waits beside the mail, where a click opens it in the app. */
export function pushTo(cloud: Cloud, { email: to }: Fields, text: string, data: Fields): void {
  const push: Push = { to, text, sent: cloud.now().toISOString(), data };
  cloud.push('pushes', push);
}

export const pushesOf = (cloud: Cloud): Push[] => Object.values(cloud.get<Record<string, Push>>('pushes') ?? {});
