/** Whether somebody is writing in a field. */
export const isTyping = (): boolean => document.activeElement?.matches('input, textarea') ?? false;
