import type { Phrase } from '../record';

/** The settings of the own profile, and where the team's feedback goes during holidays. */
export const settings: Phrase[] = [
  ['NEED HELP OR SUPPORT?', 'PERLUKAN BANTUAN ATAU SOKONGAN?', 'PRECISA DE AJUDA OU SUPORTE?'],
  ['Contact us', 'Hubungi kami', 'Fale conosco'],
  ['PROFILE SETTINGS', 'TETAPAN PROFIL', 'CONFIGURAÇÕES DO PERFIL'],
  ['Special Access to Reports', 'Akses Khas kepada Laporan', 'Acesso Especial aos Relatórios'],
  ['Team/Unit Name', 'Nama Pasukan/Unit', 'Nome da Equipe/Unidade'],
  ['Language Preference', 'Pilihan Bahasa', 'Idioma Preferido'],
  ['NOTIFICATIONS SETTINGS', 'TETAPAN PEMBERITAHUAN', 'CONFIGURAÇÕES DE NOTIFICAÇÃO'],
  ['PERSONAL HOLIDAYS', 'CUTI PERIBADI', 'FÉRIAS E FOLGAS'],
  [
    'Set your holidays. Questions and feedback are paused during this period.',
    'Tetapkan cuti anda. Soalan dan maklum balas dihentikan sementara dalam tempoh ini.',
    'Defina suas folgas. Perguntas e feedback ficam pausados nesse período.',
  ],
  ['Team Feedback', 'Maklum Balas Pasukan', 'Feedback da Equipe'],
  ['Add Holidays', 'Tambah Cuti', 'Adicionar Folgas'],
  ['Messages, Feedback, & Replies', 'Mesej, Maklum Balas & Balasan', 'Mensagens, Feedback e Respostas'],
  ['Brevola Village', 'Kampung Brevola', 'Vila Brevola'],
  ['Sparks & Recommendations', 'Spark & Cadangan', 'Sparks e Recomendações'],
  ['OTHER SETTINGS', 'TETAPAN LAIN', 'OUTRAS CONFIGURAÇÕES'],
  ['Sound Effects', 'Kesan Bunyi', 'Efeitos Sonoros'],
  ['Yes', 'Ya', 'Sim'],
  ['No', 'Tidak', 'Não'],
  ['Continue to Attend', 'Simpan untuk saya', 'Guardar para mim'],
  ['Redirect to', 'Alihkan kepada ', 'Redirecionar para '],
  [
    'Feedback from your direct reports continues to be delivered to your inbox for your attention upon your return.',
    'Maklum balas daripada ahli pasukan anda terus dihantar ke peti masuk anda untuk dibaca apabila anda kembali.',
    'O feedback dos seus liderados diretos continua chegando à sua caixa de entrada para quando você voltar.',
  ],
  [
    "Temporarily redirect the team's feedback to",
    'Alihkan maklum balas pasukan buat sementara kepada ',
    'Redirecionar temporariamente o feedback da equipe para ',
  ],
  ['during your absence.', ' semasa ketiadaan anda.', ' durante a sua ausência.'],
  ['TEAM FEEDBACK', 'MAKLUM BALAS PASUKAN', 'FEEDBACK DA EQUIPE'],
];
