/** Not needed on phones. */
export const preventFlicks = () => {};
