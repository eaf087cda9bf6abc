export const sessionPath = (id: string): string => `classrooms/${id}`;

export const signUpPath = (session: string, email: string): string => `classrooms_signup/${session}${email}`;
