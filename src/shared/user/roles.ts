const leaders = ['leadership', 'superleader'];
const administrators = ['admin', 'hr', 'superadmin', ...leaders];

interface Typed {
  user_type?: string | null;
}

/** Whether the user belongs to the company's leadership. */
export const isLeader = (user: Typed | undefined): boolean => leaders.includes(user?.user_type ?? '');

/** Whether the user decides about reported images. Users without a type are plain users. */
export const isModerator = (user: Typed | undefined): boolean => !['user', ''].includes(user?.user_type ?? '');

/** Whether the user manages the company's posts and recognition. */
export const isAdministrator = (user: Typed | undefined): boolean => administrators.includes(user?.user_type ?? '');
