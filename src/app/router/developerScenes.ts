/** Scenes that only an address on the local cloud opens: `npm run look -- gallery`. */
export const developerScenes = {
  sketch: {
    opening: 'only' as const,
    load: () => import('#/questions/widgets/Sketch').then((module) => module.Sketch),
  },
  gallery: {
    opening: 'only' as const,
    load: () => import('#/shared/common/gallery/Gallery').then((module) => module.Gallery),
  },
};
