const leaders = ['leadership', 'superleader'];
const administrators = ['admin', 'hr', 'superadmin', ...leaders];

interface Typed {
  user_type?: string | null;
}

/** Whoever stands at the head of the company. */
export const isLeader = (user: Typed | undefined): boolean => leaders.includes(user?.user_type ?? '');

/** Whoever decides about reported pictures. A record without a type is that of a plain user. */
export const isModerator = (user: Typed | undefined): boolean => !['user', ''].includes(user?.user_type ?? '');

/** Whoever looks after the company's posts and thanks. */
export const isAdministrator = (user: Typed | undefined): boolean => administrators.includes(user?.user_type ?? '');
