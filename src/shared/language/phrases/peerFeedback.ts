import type { Phrase } from '../record';

/** Asking peers for feedback and choosing a skill to develop. */
export const peerFeedback: Phrase[] = [
  [
    'Please select at least one peer before submitting',
    'Sila pilih sekurang-kurangnya seorang rakan sekerja sebelum menghantar',
    'Escolha pelo menos um colega antes de enviar',
  ],
  ['Skip Peer Feedback', 'Langkau Maklum Balas Rakan Sekerja', 'Pular Feedback dos Colegas'],
  [
    'Are you sure you would like to skip getting Peer Feedback this month? This opportunity will become available to you again next month.',
    'Adakah anda pasti mahu melangkau Maklum Balas Rakan Sekerja bulan ini? Peluang ini akan tersedia semula bulan depan.',
    'Tem certeza de que quer pular o Feedback dos Colegas este mês? Essa oportunidade volta no mês que vem.',
  ],
  ['Cancel', 'Batal', 'Cancelar'],
  ['Yes, Skip', 'Ya, Langkau', 'Sim, Pular'],
  [
    'Select who to get feedback from',
    'Pilih siapa yang akan memberi anda maklum balas',
    'Escolha de quem quer receber feedback',
  ],
  [
    'Select a skill you’d like to strengthen',
    'Pilih kemahiran yang ingin anda perkukuh',
    'Escolha uma habilidade que queira fortalecer',
  ],
  [
    'Be specific to get personalized learning content',
    'Nyatakan secara khusus untuk mendapat kandungan pembelajaran yang sesuai dengan anda',
    'Dê detalhes para receber conteúdos de aprendizagem feitos para você',
  ],
  ['Add Reviewer', 'Tambah Penilai', 'Adicionar Avaliador'],
  [
    'Proceed without peer feedback?',
    'Teruskan tanpa maklum balas rakan sekerja?',
    'Continuar sem feedback dos colegas?',
  ],
  [
    "You've chosen a skill to develop but haven't selected any peer reviewers. You'll need to wait until next month for another opportunity.",
    'Anda telah memilih kemahiran untuk dibangunkan tetapi belum memilih rakan sekerja sebagai penilai. Anda perlu menunggu hingga bulan depan untuk peluang seterusnya.',
    'Você escolheu uma habilidade para desenvolver, mas nenhum colega para avaliar você. A próxima oportunidade será só no mês que vem.',
  ],
  ['Go Back', 'Kembali', 'Voltar'],
  ['Proceed Anyway', 'Teruskan Juga', 'Continuar Mesmo Assim'],
  ['Proceed without skill selection?', 'Teruskan tanpa memilih kemahiran?', 'Continuar sem escolher uma habilidade?'],
  [
    "You've selected peer reviewers but haven't chosen a skill to develop. You'll need to wait until next month to access learning content.",
    'Anda telah memilih rakan sekerja sebagai penilai tetapi belum memilih kemahiran untuk dibangunkan. Anda perlu menunggu hingga bulan depan untuk mengakses kandungan pembelajaran.',
    'Você escolheu colegas para avaliar você, mas nenhuma habilidade para desenvolver. O acesso ao conteúdo de aprendizagem fica para o mês que vem.',
  ],
  ['Skill Development', 'Pembangunan Kemahiran', 'Desenvolvimento de Habilidades'],
  [
    'E.g., Sales Pitching, SQL, Leadership',
    'Cth., Pembentangan Jualan, SQL, Kepimpinan',
    'Ex.: Apresentação de Vendas, SQL, Liderança',
  ],
];
