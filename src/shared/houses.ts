import type { HouseName } from '#/shared/style/palette';

const names: Record<string, HouseName> = {
  '-LWPrZbcyHAVHIFUsWLd': 'corvus',
  '-LWPrOElCYViBd6j6qP-': 'leonos',
  '-LWOr-XsbZM2digYl1QL': 'delphinus',
};

/** Which of the three houses a key in the cloud's records stands for. */
export const houseName = (key: string | null | undefined): HouseName | undefined => names[key ?? ''];
