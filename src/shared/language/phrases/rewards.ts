import type { Phrase } from '../record';

/** Redeemed rewards and groups. */
export const rewards: Phrase[] = [
  ['Reward Details', 'Butiran Ganjaran', 'Detalhes da Recompensa'],
  ['Group Members', 'Ahli Kumpulan', 'Membros do Grupo'],
  ['Reward Status', 'Status Ganjaran', 'Status da Recompensa'],
  ['Pending Approval', 'Menunggu Kelulusan', 'Aguardando Aprovação'],
  ['Declined', 'Ditolak', 'Recusado'],
  ['Approved', 'Diluluskan', 'Aprovado'],
  ['Canceled'],
  ['Cancel Reward Request', 'Batalkan Permintaan Ganjaran', 'Cancelar Pedido de Recompensa'],
  [
    'Would you like to cancel your reward redemption? Once canceled, you will receive a refund and the approval process will be terminated.',
    'Adakah anda mahu membatalkan penebusan ganjaran anda? Setelah dibatalkan, anda akan menerima bayaran balik dan proses kelulusan akan ditamatkan.',
    'Quer cancelar o resgate da sua recompensa? Depois do cancelamento, você recebe o reembolso e o processo de aprovação é encerrado.',
  ],
  ['CONFIRM', 'SAHKAN', 'CONFIRMAR'],
  ['You’re already in this group', 'Anda sudah berada dalam kumpulan ini', 'Você já está neste grupo'],
];
