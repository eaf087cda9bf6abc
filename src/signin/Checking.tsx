import { View } from 'react-native';
import { useAppSelector } from '#/app/store';
import { Spinner } from '#/shared/common/Spinner';
import { palette } from '#/shared/style/palette';

/** Spinner while a code is being checked. */
export const Checking = () => (
  <View style={{ height: 72 }}>
    {useAppSelector((state) => state.scanQrcode.loading) && <Spinner color={palette.white} />}
  </View>
);
