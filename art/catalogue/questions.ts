/** The daily questions: pages, characters, awards. */
import { picture } from '../kit/catalogue';
import { thumb } from '../pieces/badges';
import { cityFlat } from '../pieces/town';

picture('City_flat.png', 375, 145, () => cityFlat());
for (const value of [null, 0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10])
  picture(`scale_thumb_${value ?? 'none'}.png`, 52, 52, () => thumb(value));
