import { DelayedAnimation } from './DelayedAnimation';

const circling = () => import('#/animations/house-loading.json');

export const SHIELDS_SIZE = 250;

/** The shields of the three houses circle while a new colleague is being placed. */
export const Shields = ({ wait }: { wait: number }) => (
  <DelayedAnimation wait={wait} load={circling} width={SHIELDS_SIZE} height={SHIELDS_SIZE} />
);
