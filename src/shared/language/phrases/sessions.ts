import type { Phrase } from '../record';

/** The form of a session that somebody teaches. */
export const sessions: Phrase[] = [
  ['Create a Session', 'Cipta Sesi', 'Criar uma Sessão'],
  ['CREATE SESSION', 'CIPTA SESI', 'CRIAR SESSÃO'],
  ['Anyone can comment', 'Sesiapa boleh memberi komen', 'Qualquer pessoa pode comentar'],
  ['Name of Session', 'Nama Sesi', 'Nome da Sessão'],
  ['Description', 'Penerangan', 'Descrição'],
  ['minutes', 'minit', 'minutos'],
  ['Location', 'Lokasi', 'Local'],
  ['Session Limit', 'Had Peserta', 'Vagas'],
  ['Price', 'Harga', 'Preço'],
  ['Add to Topic (optional)', 'Tambah ke Topik (pilihan)', 'Adicionar a um Tópico (opcional)'],
  ['Share with', 'Kongsi dengan', 'Compartilhar com'],
  [
    'Who are you sharing this topic with?',
    'Dengan siapakah anda berkongsi topik ini?',
    'Com quem você está compartilhando este tópico?',
  ],
  [
    'Short but descriptive (eg. Excel Analysis 101)',
    'Pendek tetapi jelas (cth. Asas Analisis Excel)',
    'Curto, mas descritivo (ex.: Introdução à Análise no Excel)',
  ],
  ['A sentence or two about the session', 'Satu dua ayat tentang sesi ini', 'Uma ou duas frases sobre a sessão'],
  ['When', 'Bila', 'Quando'],
  ['How long?', 'Berapa lama?', 'Quanto tempo?'],
  ['Where', 'Di mana', 'Onde'],
  ['How Many?', 'Berapa ramai?', 'Quantas pessoas?'],
  ['How Much?', 'Berapa harganya?', 'Quanto custa?'],
  [
    'Only add to topic if relevant. Followers notified.',
    'Tambah ke topik hanya jika berkaitan. Pengikut akan dimaklumkan.',
    'Adicione ao tópico só se for relevante. Os seguidores são avisados.',
  ],
  [
    'Only signees can comment',
    'Hanya peserta yang mendaftar boleh memberi komen',
    'Só quem se inscreveu pode comentar',
  ],
  ['Only me', 'Saya sahaja', 'Só eu'],
  [
    'Who can comment in your session?',
    'Siapakah yang boleh memberi komen dalam sesi anda?',
    'Quem pode comentar na sua sessão?',
  ],
  ['Date & Time', 'Tarikh & Masa', 'Data e Hora'],
  ['Edit a Session', 'Edit Sesi', 'Editar Sessão'],
  ['SAVE SESSION', 'SIMPAN SESI', 'SALVAR SESSÃO'],
];
