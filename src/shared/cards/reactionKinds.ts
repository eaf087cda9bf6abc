import type { FilmSource } from '#/shared/common/Film';
import { CONGRATS } from './card';

interface Kind {
  label: string;
  picture: number;
  film: FilmSource;
}

/** The twelve reactions, in the picker's order. */
export const reactionKinds: Readonly<Record<string, Kind>> = {
  [CONGRATS]: {
    label: 'Congrats!',
    picture: require('#/images/reaction_emoticon/congrats.png'),
    film: () => import('#/animations/reaction-congrats.json'),
  },
  laughing: {
    label: 'Laughing',
    picture: require('#/images/reaction_emoticon/laughing.png'),
    film: () => import('#/animations/reaction-laugh.json'),
  },
  jealous: {
    label: 'Jealous',
    picture: require('#/images/reaction_emoticon/jealous.png'),
    film: () => import('#/animations/reaction-jealous.json'),
  },
  shy: {
    label: 'Shy',
    picture: require('#/images/reaction_emoticon/shy.png'),
    film: () => import('#/animations/reaction-shy.json'),
  },
  wow: {
    label: 'Wow',
    picture: require('#/images/reaction_emoticon/wow.png'),
    film: () => import('#/animations/reaction-excited.json'),
  },
  crying: {
    label: 'Crying',
    picture: require('#/images/reaction_emoticon/crying.png'),
    film: () => import('#/animations/reaction-crying.json'),
  },
  hug: {
    label: 'Hug',
    picture: require('#/images/reaction_emoticon/hug.png'),
    film: () => import('#/animations/reaction-hug.json'),
  },
  love: {
    label: 'Love',
    picture: require('#/images/reaction_emoticon/love.png'),
    film: () => import('#/animations/reaction-heart.json'),
  },
  angry: {
    label: 'Angry',
    picture: require('#/images/reaction_emoticon/angry.png'),
    film: () => import('#/animations/reaction-angry.json'),
  },
  'thank you': {
    label: 'Thank you',
    picture: require('#/images/reaction_emoticon/thankyou.png'),
    film: () => import('#/animations/reaction-thank-you.json'),
  },
  celebrate: {
    label: 'Celebrate',
    picture: require('#/images/reaction_emoticon/celebrate.png'),
    film: () => import('#/animations/reaction-celebrate.json'),
  },
  strength: {
    label: 'Strength',
    picture: require('#/images/reaction_emoticon/strength.png'),
    film: () => import('#/animations/reaction-fighting.json'),
  },
};

export const renderShowText = (type: string): string =>
  reactionKinds[type]?.label ?? type.slice(0, 1).toUpperCase() + type.slice(1);
