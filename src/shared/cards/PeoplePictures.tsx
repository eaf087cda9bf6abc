import { StyleSheet, View, type ViewStyle } from 'react-native';
import { open } from '#/app/router';
import { Avatar } from '#/shared/common/Avatar';
import { Touch } from '#/shared/common/Touch';
import { useNameOf } from '#/shared/people/useNameOf';
import { palette } from '#/shared/style/palette';

export interface Pictured {
  email?: string;
  picture?: string | null;
}

const SIZE = 32;
const RING = 1;

/** Positions of one, two or three pictures in the square. */
const spots: ViewStyle[][] = [
  [],
  [{ left: 0, top: 0 }],
  [
    { left: 0, top: 0 },
    { right: 0, bottom: 0 },
  ],
  [
    { left: 7, top: 0 },
    { right: 0, bottom: 0 },
    { left: 0, bottom: 0 },
  ],
];
const sizes = [0, SIZE, 19, 18];

/** Pictures of the people of one award or birthday, in the space of a single picture. */
export function PeoplePictures({ people }: { people: readonly Pictured[] | undefined }) {
  const nameOf = useNameOf();
  const shown = Object.values(people ?? {})
    .filter(Boolean)
    .slice(0, 3);
  const size = sizes[shown.length] ?? 0;
  const ring = shown.length > 1 ? RING : 0;
  return (
    <View style={styles.square}>
      {shown.map(
        ({ email, picture }, place) =>
          picture !== undefined && (
            <Touch
              key={email ?? place}
              label={nameOf(email)}
              disabled={!email}
              onPress={() => email && open('profileview', { email })}
              style={[styles.person, { borderWidth: ring, borderRadius: size / 2 }, spots[shown.length]?.[place]]}
            >
              <Avatar picture={picture} size={size - 2 * ring} />
            </Touch>
          ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  square: { width: SIZE, height: SIZE },
  person: { position: 'absolute', borderColor: palette.white },
});
