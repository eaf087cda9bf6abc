import type { Phrase } from '../record';

/** Feedback to a person with special access. */
export const specialAccess: Phrase[] = [
  ['What opportunity or', 'Apakah peluang atau', 'Que oportunidade ou'],
  ['feedback would you like to', 'maklum balas yang ingin anda', 'feedback você gostaria de'],
  ['share with', 'kongsi dengan', 'compartilhar com'],
  ['Sent only to', 'Dihantar hanya kepada', 'Enviado somente para'],
  ['Send as anonymous', 'Hantar tanpa nama ', 'Enviar anonimamente '],
  ['Send as', 'Hantar sebagai', 'Enviar como'],
  ['Who will see my feedback?', 'Siapakah yang akan melihat maklum balas saya?', 'Quem vai ver meu feedback?'],
  [
    'Special Access feedback is sent only to the specified recipient',
    'Maklum balas Akses Khas dihantar hanya kepada penerima yang dinyatakan',
    'O feedback de Acesso Especial é enviado somente ao destinatário indicado',
  ],
  [
    'You can choose to hide your identity by toggling the "send as anonymous" option.',
    'Anda boleh menyembunyikan identiti anda dengan menghidupkan pilihan "hantar tanpa nama".',
    'Você pode ocultar sua identidade ativando a opção "enviar anonimamente".',
  ],
  ['Are you sure you want to Skip?', 'Adakah anda pasti mahu Langkau?', 'Tem certeza de que quer Pular?'],
  [
    "You've already put in the work, so we just wanted to check",
    'Anda sudah bersusah payah menulis, jadi kami cuma ingin memastikan',
    'Você já teve o trabalho de escrever, então só queremos confirmar',
  ],
];
