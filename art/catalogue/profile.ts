/** Profiles: activities, skills, settings. */
import { signs, thing } from '../kit/catalogue';
import { coin, gem } from '../pieces/things';

thing('profile_activity/coin.png', 32, coin);
thing('profile_activity/gem.png', 32, gem);
signs('profile_activity', 32, {
  reward: 'ticket',
  gift: 'wrapped-gift',
  spark: 'sparkles',
  peer_feedback: 'busts-in-silhouette',
  medal: 'sports-medal',
  townhall_topic: 'speech-balloon',
  townhall_poll: 'bar-chart',
  group_checklist: 'clipboard',
  university: 'graduation-cap',
  running_track: 'running-shoe',
  mission: 'crossed-swords',
  achievement_unlocked: 'trophy',
});
