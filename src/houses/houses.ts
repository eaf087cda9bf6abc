/** The three houses in the order of their keys, with the row that the phone keeps of each. */
export const houses = [
  { house_id: '-LWOr-XsbZM2digYl1QL', title: 'Delphinus', row: 2 },
  { house_id: '-LWPrOElCYViBd6j6qP-', title: 'Leonos', row: 1 },
  { house_id: '-LWPrZbcyHAVHIFUsWLd', title: 'Corvus', row: 3 },
] as const;

export type House = (typeof houses)[number];

/** The house of a key; nothing for text that is none. */
export const houseOf = (house_id: string | null | undefined): House | undefined =>
  houses.find((house) => house.house_id === house_id);
