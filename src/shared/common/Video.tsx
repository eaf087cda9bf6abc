import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { Picture } from './Picture';
import { Touch } from './Touch';
import { VideoPlayer } from './VideoPlayer';

interface Props {
  url: string;
  /** URL of the image that shows until the video plays. */
  thumbnail?: string | null;
  width: number;
  height: number;
}

/** Loads and plays a video when the user taps it. */
export function Video({ url, thumbnail, width, height }: Props) {
  const [isPlaying, setIsPlaying] = useState(false);
  const say = useSay();
  return (
    <View style={[styles.place, { width, height }]}>
      {isPlaying ? (
        <VideoPlayer url={url} />
      ) : (
        <Touch label={say('Play', 'เล่น')} onPress={() => setIsPlaying(true)} style={styles.still}>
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
