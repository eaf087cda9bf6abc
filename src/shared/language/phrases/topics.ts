import type { Phrase } from '../record';

/** The form of a town hall topic. */
export const topics: Phrase[] = [
  ['HIDE', 'SEMBUNYIKAN', 'OCULTAR'],
  ['Edit Topic', 'Edit Topik', 'Editar Tópico'],
  ['Create Topic', 'Cipta Topik', 'Criar Tópico'],
  ['SAVE TOPIC', 'SIMPAN TOPIK', 'SALVAR TÓPICO'],
  ['CREATE TOPIC', 'CIPTA TOPIK', 'CRIAR TÓPICO'],
  ['Comments disabled', 'Komen dimatikan', 'Comentários desativados'],
  ['Comments enabled', 'Komen dihidupkan', 'Comentários ativados'],
  ['Short but descriptive', 'Pendek tetapi jelas', 'Curto, mas descritivo'],
  ['A sentence or two about this topic', 'Satu dua ayat tentang topik ini', 'Uma ou duas frases sobre este tópico'],
  ['UPLOAD MEDIA', 'MUAT NAIK MEDIA', 'ENVIAR MÍDIA'],
  ['Title of Topic', 'Tajuk Topik', 'Título do Tópico'],
  ['Content goes here…', 'Kandungan di sini…', 'Escreva o conteúdo aqui…'],
];
