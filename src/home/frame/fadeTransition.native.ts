/** Native: no fade, because all parts are rendered at once. */
export const fadeTransition = {};
