const administrators = ['admin', 'hr', 'superadmin', 'leadership', 'superleader'];

/** Whoever looks after the company's posts and thanks. */
export const isAdministrator = (user: { user_type?: string | null } | undefined): boolean =>
  administrators.includes(user?.user_type ?? '');
