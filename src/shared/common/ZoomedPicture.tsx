import { Suspense, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { palette } from '#/shared/style/palette';
import { Picture } from './Picture';
import { PanZoom } from './panZoom';
import { Spinner } from './Spinner';

interface Props {
  url: string;
  /** Called when the picture is zoomed in, and when it fits the window again. */
  onZoom: (zoomed: boolean) => void;
  onClose: () => void;
}

export function ZoomedPicture({ url, onZoom, onClose }: Props) {
  const { width, height } = useWindowDimensions();
  const [loaded, setLoaded] = useState(false);
  return (
    <View style={styles.fill}>
      {!loaded && <Spinner color={palette.white} />}
      <Suspense>
        <PanZoom width={width} height={height} minScale={1} maxScale={4} onZoom={onZoom} onDismiss={onClose}>
          <Picture source={url} width="100%" height="100%" onLoad={() => setLoaded(true)} />
        </PanZoom>
      </Suspense>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
