import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { Picture } from './Picture';
import { Touch } from './Touch';
import { VideoPlayer } from './VideoPlayer';

interface Props {
  url: string;
  /** Address of the picture that shows until it plays. */
  thumbnail?: string | null;
  width: number;
  height: number;
}

/** A video that is fetched and played when it is tapped. */
export function Video({ url: address, thumbnail, width, height }: Props) {
  const [plays, setPlays] = useState(false);
  const say = useSay();
  return (
    <View style={[styles.place, { width, height }]}>
      {plays ? (
        <VideoPlayer url={address} />
      ) : (
        <Touch label={say('Play', 'เล่น')} onPress={() => setPlays(true)} style={styles.still}>
          {thumbnail && <Picture source={thumbnail} fit="cover" style={StyleSheet.absoluteFill} />}
          <View style={styles.disc}>
            <View style={styles.arrow} />
          </View>
        </Touch>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { overflow: 'hidden', borderRadius: 6, backgroundColor: palette.ink },
  still: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(43, 33, 85, 0.7)',
  },
  arrow: {
    marginLeft: 5,
    borderLeftWidth: 18,
    borderTopWidth: 11,
    borderBottomWidth: 11,
    borderLeftColor: palette.white,
    borderTopColor: 'transparent',
    borderBottomColor: 'transparent',
  },
});
