/** On phones everything is there at once. */
export const fadeTransition = {};
