/** Sign-in, code entry, consent and the first-run guide. */
import { picture } from '../kit/catalogue';
import { welcomeHills, welcomeRow } from '../pieces/town';

picture('login_character.png', 300, 120, welcomeRow);
picture('bg_login_new.png', 375, 170, welcomeHills);
