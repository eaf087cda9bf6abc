import { open, replaceWith } from '#/app/router';
import { openStorePage } from '#/shared/device/links';
import { type PostKind, postViews } from '#/shared/records/posts';

export type NotificationData = Record<string, unknown>;

const hasValue = (value: unknown): value is string => value !== undefined && value !== null && value !== '';
const text = (value: unknown) => String(value);
const textIn = (value: unknown) => (hasValue(value) ? text(value) : undefined);

/**
 * What an opened notification shows, by its `type`. Unknown types, and those without the necessary data, are ignored.
 */
const routes: Record<string, (data: NotificationData, email: string) => void> = {
  runningtrack: () => open('runningtracknew'),
  university: ({ id }) =>
    hasValue(id) ? open('universitydetailclass', { value: { class_id: id }, notification: true }) : open('university'),
  university_topic: ({ id }) => hasValue(id) && open('universitytopicdetail', { id, notification: true }),
  house: ({ house_id }) => hasValue(house_id) && open('houses', { house_id }),
  village: () => open('village'),
  openmessage: ({ user }) => open('myprofile', hasValue(user) ? { notification: true, user } : { notification: true }),
  reward: () => open('myrewards2'),
  redeemreward: () => open('myrewards2', { notification: true }),
  townhall: ({ townhall_type, id }) => {
    const view = postViews[townhall_type as PostKind];
    if (view && hasValue(id)) replaceWith(view, { data: { id }, type: 'notification' });
  },
  profileview: ({ type_achievement }, email) =>
    hasValue(type_achievement) && open('profileview', { link_type: 'achievements', type_achievement, email }),
  sparknoti: () => open('quizend'),
  here_point: ({ id }) => hasValue(id) && open('quizend', { notification: true, type_notification: 'reacted', id }),
  battlemode: ({ id }) => (hasValue(id) ? open('missiondetail', { notification: true, id }) : open('battlestadium')),
  powertag: ({ type_powertag }, email) =>
    hasValue(type_powertag) && open('profileview', { email, power_tag_key: type_powertag }),
  avatarcheckin: () => open('checkinavatar'),
  redeemreward_initiate: ({ redeem_id }) => open('myrewards2', { redeem_id2: textIn(redeem_id), notification: true }),
  redeemreward_initiate_invited: ({ redeem_id }) => open('myrewards2', { redeem_id: textIn(redeem_id) }),
  review_gem: () => open('powerup1gem2'),
  updateapp: openStorePage,
};

export function showNotification(data: NotificationData, email: string): void {
  const type = text(data.type);
  if (Object.hasOwn(routes, type)) routes[type]?.(data, email);
}
