export const developerScenes = {};
