import type { Phrase } from '../record';

/** The summary after the check-in. */
export const summary: Phrase[] = [
  ['Too Basic', 'Terlalu Asas', 'Básico Demais'],
  ['Just Right', 'Sesuai Sekali', 'Na Medida Certa'],
  ['Too Advanced', 'Terlalu Mendalam', 'Avançado Demais'],
  ['complete', 'siap', 'concluído'],
  ['Charging', 'Mengecas', 'Em progresso'],
  ['Claim Rewards', 'Tuntut Ganjaran', 'Resgatar Recompensas'],
  ['Rewards Claimed!', 'Ganjaran Telah Dituntut!', 'Recompensas Resgatadas!'],
];
