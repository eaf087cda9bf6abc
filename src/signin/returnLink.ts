import { dataSet, services } from '#/app/settings';

/** Link with which a company's sign-on page returns to the app. */
export const returnLink = (request: string): string =>
  `${services.appLink}/loginsso/${request}${dataSet ? `?data=${dataSet}` : ''}`;

/** Returns the request key of a return link, or undefined for any other link. */
export const requestOf = (link: string): string | undefined => /\/loginsso\/([\w-]+)(?:[?#]|$)/.exec(link)?.[1];
