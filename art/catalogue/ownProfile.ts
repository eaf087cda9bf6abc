/** The user's own profile. */
import { palette } from '#/shared/style/palette';
import { icon } from '../kit/catalogue';

icon('profile_options/ic_view.png', 24, 'user-circle-bold', palette.violet);
icon('profile_options/ic_camera.png', 24, 'camera-bold', palette.violet);
icon('profile_options/ic_library.png', 24, 'image-bold', palette.violet);
icon('profile_options/ic_gesture.png', 24, 'hand-waving-bold', palette.violet);
icon('profile_options/ic_logout.png', 24, 'sign-out-bold', palette.violet);
