import type { Phrase } from '../record';

/** Giving coins. */
export const powerUps: Phrase[] = [
  ['Cool-down Period', 'Tempoh Menunggu', 'Período de Espera'],
  [
    'Your power-ups have a cool-down period, or wait time, until they can be used again.',
    'Power-up anda mempunyai tempoh menunggu sebelum boleh digunakan semula.',
    'Seus power-ups têm um período de espera até poderem ser usados de novo.',
  ],
  [
    'The +3 coin power-up has a 7-day cool-down period.',
    'Power-up +3 syiling mempunyai tempoh menunggu 7 hari.',
    'O power-up de +3 moedas tem um período de espera de 7 dias.',
  ],
  [
    'This power-up has a 7-day cool-down period',
    'Power-up ini mempunyai tempoh menunggu 7 hari',
    'Este power-up tem um período de espera de 7 dias',
  ],
  [
    'Your recognition encourages positive action, most effective when aligned with our company values.',
    'Pengiktirafan anda menggalakkan tindakan positif, dan paling berkesan apabila selaras dengan nilai syarikat kita.',
    'Seu reconhecimento incentiva atitudes positivas e funciona melhor quando está alinhado aos valores da nossa empresa.',
  ],
  [
    'If applicable, tap to select any corresponding #values:',
    'Jika berkaitan, ketik untuk memilih #nilai yang sepadan:',
    'Se for o caso, toque para escolher os #valores correspondentes:',
  ],
  ['GO BACK', 'KEMBALI', 'VOLTAR'],
  ['PROCEED', 'TERUSKAN', 'CONTINUAR'],
  [
    'Your submission is too short. Please give us more!',
    'Tulisan anda terlalu pendek. Ceritakan lagi!',
    'Seu texto está muito curto. Conte um pouco mais!',
  ],
  [
    "Please write something meaningful here, it's important!",
    'Sila tulis sesuatu yang bermakna di sini, ini penting!',
    'Escreva algo significativo aqui, é importante!',
  ],
  ['Give', 'Beri', 'Dê'],
  ['coins', 'syiling', 'moedas'],
  ['to someone who has been helpful', 'kepada seseorang yang banyak membantu', 'a alguém que ajudou muito'],
  ['to someone who has been a star', 'kepada seseorang yang menyerlah', 'a alguém que brilhou'],
  [
    'This power-up has a 14-day cool-down period',
    'Power-up ini mempunyai tempoh menunggu 14 hari',
    'Este power-up tem um período de espera de 14 dias',
  ],
  [
    'The +5 coin power-up has a 14-day cool-down period.',
    'Power-up +5 syiling mempunyai tempoh menunggu 14 hari.',
    'O power-up de +5 moedas tem um período de espera de 14 dias.',
  ],
];
