import type { Day, Reflection, Skill } from './essentials';

export const skillIcons: Record<Exclude<Skill, ''>, number> = {
  ps_empathy: require('#/images/spark/ring_modal_icons/ic_personaldev_e.png'),
  ps_self_awareness: require('#/images/spark/ring_modal_icons/ic_personaldev_s.png'),
  ps_critical_thinking: require('#/images/spark/ring_modal_icons/ic_personaldev_c.png'),
  ps_leadership: require('#/images/spark/ring_modal_icons/ic_personaldev_l.png'),
  ps_initiative_making: require('#/images/spark/ring_modal_icons/ic_personaldev_i.png'),
  ps_optimism: require('#/images/spark/ring_modal_icons/ic_personaldev_io.png'),
  skip: require('#/images/spark/ring_modal_icons/ic_personaldev_skip.png'),
};

const faces: Partial<Record<Reflection, number>> = {
  g: require('#/images/spark/ring_modal_icons/ic_reflection_g.png'),
  y: require('#/images/spark/ring_modal_icons/ic_reflection_y.png'),
  r: require('#/images/spark/ring_modal_icons/ic_reflection_r.png'),
};

export const icons = {
  reflection: (it: Reflection): number =>
    faces[it] ?? require('#/images/spark/ring_modal_icons/ic_reflection_skip.png'),
  movement: (it: Day['movement']): number =>
    it === '1'
      ? require('#/images/spark/ring_modal_icons/ic_movement_on.png')
      : require('#/images/spark/ring_modal_icons/ic_movement_off.png'),
  sleep: (it: Day['sleep']): number =>
    it === '1'
      ? require('#/images/spark/ring_modal_icons/ic_sleep_on.png')
      : require('#/images/spark/ring_modal_icons/ic_sleep_off.png'),
};
