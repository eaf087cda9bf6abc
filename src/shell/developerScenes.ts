/** Scenes for developers, which open only by URL on the local cloud: `npm run screenshot -- gallery`. */
export const developerScenes = {
  gallery: () => import('#/shared/common/gallery/Gallery').then((module) => module.Gallery),
  plaintalk: () => import('#/shared/comments/PlainComments').then((module) => module.PlainComments),
  plainmap: () => import('#/village/PlainMap').then((module) => module.PlainMap),
  plainfeed: () => import('#/home/feed/PlainFeed').then((module) => module.PlainFeed),
};
