import { dataSet, services } from '#/app/settings';

/** The link that leads from a company's sign-on page back to this request. */
export const returnLink = (request: string): string =>
  `${services.appLink}/loginsso/${request}${dataSet ? `?data=${dataSet}` : ''}`;

/** The request that a return link names; nothing for any other link. */
export const requestOf = (link: string): string | undefined => /\/loginsso\/([\w-]+)(?:[?#]|$)/.exec(link)?.[1];
