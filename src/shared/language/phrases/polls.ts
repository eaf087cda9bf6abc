import type { Phrase } from '../record';

/** The form of a poll. */
export const polls: Phrase[] = [
  [
    'Who are you sharing this poll with?',
    'Dengan siapakah anda berkongsi tinjauan ini?',
    'Com quem você está compartilhando esta enquete?',
  ],
  [
    'A sentence or two about this poll (optional)',
    'Satu dua ayat tentang tinjauan ini (pilihan)',
    'Uma ou duas frases sobre esta enquete (opcional)',
  ],
  ['ADD OPTION', 'TAMBAH PILIHAN', 'ADICIONAR OPÇÃO'],
  ['Option', 'Pilihan', 'Opção'],
  ['Title of Poll', 'Tajuk Tinjauan', 'Título da Enquete'],
  ['Edit Poll', 'Edit Tinjauan', 'Editar Enquete'],
  ['Create Poll', 'Cipta Tinjauan', 'Criar Enquete'],
  ['SAVE POLL', 'SIMPAN TINJAUAN', 'SALVAR ENQUETE'],
  ['CREATE POLL', 'CIPTA TINJAUAN', 'CRIAR ENQUETE'],
];
