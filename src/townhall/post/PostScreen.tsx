import { StyleSheet, View } from 'react-native';
import { open, type SceneProps } from '#/app/router';
import { store } from '#/app/store';
import { townhallReload } from '#/shared/actions';
import { Scene } from '#/shared/scene/Scene';
import { palette } from '#/shared/style/palette';
import { OpenPost } from './OpenPost';

/** Milliseconds for which a removed post stays visible. */
const FAREWELL = 1000;

/** Scene for posts of every kind. `views.ts` has their differences. */
export class PostScreen extends Scene<SceneProps<'topicView'>> {
  private isGifted = false;

  protected override onBack(): boolean {
    // The list already shows a coin that was given here, so it needs no refetch.
    this.leave(!this.isGifted);
    return true;
  }

  private leave(reloads: boolean): void {
    if (this.props.type === 'notification') return open('townHallMain');
    if (reloads) store.dispatch(townhallReload(true));
    this.close();
  }

  override render() {
    const { data, type } = this.props;
    return (
      <View style={styles.scene}>
        <OpenPost
          key={data.id}
          opened={data}
          isNotified={type === 'notification'}
          onBack={() => this.onBack()}
          onGifted={() => (this.isGifted = true)}
          onRemoved={() => this.after(FAREWELL, () => this.leave(true))}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({ scene: { flex: 1, backgroundColor: palette.white } });
