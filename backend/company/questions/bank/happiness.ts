/*
 * Supplies the questions about mood, energy and fun at work, as data that other code reads.
 * Choices, one scale and two open questions sit side by side under `daily`, and the fields of an
 * entry show which kind it is. Two entries lead on to `followUps` by key: `monday` for a poor
 * answer, and `scale` for both a poor and a good one. The keys in `low` and `high` must therefore
 * match the names under `followUps`, and renaming one side means renaming the other. The shared
 * lists provide the answers for three questions; the remaining choices bring their own.
 */
import type { Category } from '../question';
import { agreement, recency } from './answers';

/**
 * The key is an opaque id and not a form of the name, so a lookup by 'happiness' does not find
 * this category. `energy` asks for a preference: no option is better than another, so its
 * `weights` are equal, with one number for each of the four answers. Adding an answer there calls
 * for a fifth weight. `scale` runs from 'Not happy' to 'Very happy', so `low` belongs to its first
 * end and `high` to its second. `smile`, `proudToday` and `funAtWork` name no follow-up, although
 * their lists also run from good to poor.
 */
export const happiness: Category = {
  key: '-KxQjHv0aMgv6TWNWemH',
  name: 'Happiness',
  colors: ['#FFB52E', '#E2488B'],
  picture: 'Happiness',
  daily: {
    smile: {
      ask: [
        'When did something at work last make you laugh out loud?',
        'ครั้งล่าสุดที่คุณหัวเราะดัง ๆ ในที่ทำงานคือเมื่อไหร่',
        'Bila kali terakhir sesuatu di tempat kerja membuat anda ketawa besar?',
        'Quando foi a última vez que algo no trabalho fez você gargalhar?',
      ],
      answers: recency,
    },
    monday: {
      ask: [
        'Do you look forward to most of your working days?',
        'ส่วนใหญ่แล้วคุณตื่นมาอยากไปทำงานไหม',
        'Adakah anda menantikan kebanyakan hari bekerja anda?',
        'Você começa a maioria dos dias de trabalho com vontade?',
      ],
      answers: agreement,
      low: 'heavier',
    },
    energy: {
      ask: [
        'Which part of your day gives you the most energy?',
        'ช่วงไหนของวันทำงานที่เติมพลังให้คุณมากที่สุด',
        'Bahagian manakah dalam hari anda yang paling memberi tenaga?',
        'Que parte do dia te dá mais energia?',
      ],
      answers: [
        ['Making something new', 'ได้สร้างอะไรใหม่ ๆ', 'Mencipta sesuatu yang baharu', 'Criar algo novo'],
        ['Solving a hard problem', 'ได้แก้ปัญหายาก ๆ', 'Menyelesaikan masalah sukar', 'Resolver um problema difícil'],
        ['Helping somebody', 'ได้ช่วยคนอื่น', 'Membantu seseorang', 'Ajudar alguém'],
        ['A good chat', 'ได้คุยกับเพื่อน ๆ', 'Berbual mesra', 'Uma boa conversa'],
      ],
      weights: [1, 1, 1, 1],
    },
    proudToday: {
      ask: [
        'Did anything go really well for you today or yesterday?',
        'วันนี้หรือเมื่อวานมีเรื่องไหนที่ไปได้สวยบ้างไหม',
        'Adakah sesuatu berjalan dengan sangat lancar hari ini atau semalam?',
        'Alguma coisa deu muito certo para você hoje ou ontem?',
      ],
      answers: [
        ['Yes it did', 'มีสิ', 'Ya ada', 'Deu sim'],
        ['Not really', 'ยังไม่มีเลย', 'Tidak juga', 'Na verdade não'],
      ],
    },
    scale: {
      ask: [
        'All in all, how happy are you with your work these days?',
        'โดยรวมแล้วช่วงนี้คุณมีความสุขกับงานแค่ไหน',
        'Secara keseluruhan, sejauh manakah anda gembira dengan kerja anda sekarang?',
        'No geral, o quanto você está feliz com seu trabalho ultimamente?',
      ],
      ends: [
        ['Not happy', 'ไม่มีความสุขเลย', 'Tidak gembira', 'Nada feliz'],
        ['Very happy', 'มีความสุขมาก', 'Sangat gembira', 'Muito feliz'],
      ],
      low: 'heavier',
      high: 'keep',
    },
    thankful: {
      ask: [
        'What small thing brightened your week, and why did it matter to you?',
        'เรื่องเล็ก ๆ เรื่องไหนทำให้สัปดาห์นี้ของคุณสดใสขึ้น แล้วทำไมมันถึงสำคัญกับคุณ',
        'Perkara kecil apakah yang menceriakan minggu anda, dan mengapa ia penting bagi anda?',
        'Que coisa pequena alegrou sua semana, e por que ela foi importante para você?',
      ],
      skill: 'ps_optimism',
    },
    better: {
      ask: [
        'If you could change one thing about your working day tomorrow, what would it be?',
        'ถ้าเปลี่ยนอะไรในวันทำงานพรุ่งนี้ได้หนึ่งอย่าง คุณอยากเปลี่ยนอะไร',
        'Jika anda boleh mengubah satu perkara tentang hari kerja anda esok, apakah ia?',
        'Se você pudesse mudar uma coisa no seu dia de trabalho amanhã, o que seria?',
      ],
      skill: 'ps_initiative_making',
    },
    funAtWork: {
      ask: [
        'Is there enough room for fun in your team?',
        'ทีมของคุณมีช่วงเวลาสนุก ๆ ด้วยกันมากพอไหม',
        'Adakah cukup ruang untuk berseronok dalam pasukan anda?',
        'Há espaço suficiente para diversão na sua equipe?',
      ],
      answers: agreement,
    },
  },
  followUps: {
    heavier: {
      ask: [
        'Thank you for being open. What has been weighing on you, and what would make it lighter?',
        'ขอบคุณที่เล่าให้ฟังตรง ๆ นะ อะไรที่ทำให้คุณหนักใจ แล้วอะไรจะช่วยให้เบาลงได้บ้าง',
        'Terima kasih kerana berterus terang. Apakah yang membebankan anda, dan apakah yang boleh meringankannya?',
        'Obrigado pela sinceridade. O que tem pesado para você, e o que deixaria isso mais leve?',
      ],
    },
    keep: {
      ask: [
        'That is lovely to hear. What should we make sure never changes?',
        'ได้ยินแบบนี้แล้วดีใจมาก มีอะไรที่อยากให้เราเก็บไว้แบบเดิมบ้าง',
        'Seronok mendengarnya. Apakah yang patut kami pastikan tidak berubah?',
        'Que bom saber disso! O que não devemos mudar de jeito nenhum?',
      ],
    },
  },
};
