/** Scenes that only an address on the local cloud opens: `npm run look -- gallery`. */
export const developerScenes = {
  gallery: {
    opening: 'only' as const,
    load: () => import('#/shared/common/gallery/Gallery').then((module) => module.Gallery),
  },
};
