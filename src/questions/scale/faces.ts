const untouched = require('#/images/scale_thumb_none.png') as number;

const faces = [
  require('#/images/scale_thumb_0.png'),
  require('#/images/scale_thumb_1.png'),
  require('#/images/scale_thumb_2.png'),
  require('#/images/scale_thumb_3.png'),
  require('#/images/scale_thumb_4.png'),
  require('#/images/scale_thumb_5.png'),
  require('#/images/scale_thumb_6.png'),
  require('#/images/scale_thumb_7.png'),
  require('#/images/scale_thumb_8.png'),
  require('#/images/scale_thumb_9.png'),
  require('#/images/scale_thumb_10.png'),
] as number[];

/** Returns the face for a value, from sad to delighted, or a neutral one without a value. */
export const faceOf = (value: number | undefined): number =>
  (value === undefined ? untouched : faces[value]) ?? untouched;
