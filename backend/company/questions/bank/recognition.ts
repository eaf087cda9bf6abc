/*
 * Lists what people are asked about thanks, credit and feeling valued. As in the other categories,
 * the object is pure data: daily questions on one side, follow-ups on the other, joined only by
 * the key in `low`. Questions on the user's own experience of being thanked or valued lead to one
 * follow-up, and the question on fair credit leads to another about colleagues. Open questions
 * have a `skill` and neither answers nor ends. Three choices reuse shared lists, and two define
 * options that would fit no other question here.
 */
import type { Category } from '../question';
import { agreement, frequency, recency } from './answers';

/**
 * `lastThanks` and `valued` both name 'noticed', which asks about the user's own work, while
 * `fair` names 'unseen', which asks whose work deserves more light. Swapping the two keys would
 * still find a question, but one about the wrong person. `howThanked` has no best answer, so its
 * four `weights` are all 1 and must stay as many as the answers. For `fair` the list `frequency`
 * works because 'Almost always' is the good end, as it has to be in a shared list. `gaveThanks`
 * and `celebrate` have no `low`, so 'Not yet' or 'Not at all' names no follow-up.
 */
export const recognition: Category = {
  key: 'recognition',
  name: 'Recognition',
  colors: ['#F2A516', '#B2431F'],
  picture: 'Recognition',
  daily: {
    lastThanks: {
      ask: [
        'When did somebody last thank you for your work?',
        'ครั้งล่าสุดที่มีคนขอบคุณคุณเรื่องงานคือเมื่อไหร่',
        'Bila kali terakhir seseorang berterima kasih atas kerja anda?',
        'Quando foi a última vez que alguém agradeceu pelo seu trabalho?',
      ],
      answers: recency,
      low: 'noticed',
    },
    gaveThanks: {
      ask: [
        'Have you thanked a colleague this week?',
        'สัปดาห์นี้คุณได้ขอบคุณเพื่อนร่วมงานบ้างหรือยัง',
        'Sudahkah anda berterima kasih kepada rakan sekerja minggu ini?',
        'Você já agradeceu a um colega esta semana?',
      ],
      answers: [
        ['Yes I have', 'ขอบคุณไปแล้ว', 'Sudah', 'Já sim'],
        ['Not yet', 'ยังเลย', 'Belum lagi', 'Ainda não'],
      ],
    },
    howThanked: {
      ask: [
        'How do you like to be thanked?',
        'คุณชอบให้คนขอบคุณแบบไหน',
        'Bagaimana anda suka dihargai?',
        'Como você gosta de receber um agradecimento?',
      ],
      answers: [
        ['In front of the team', 'ต่อหน้าทีม', 'Di hadapan pasukan', 'Na frente da equipe'],
        ['In private', 'บอกกันส่วนตัว', 'Secara peribadi', 'Em particular'],
        ['In writing', 'เขียนมาบอก', 'Secara bertulis', 'Por escrito'],
        ['With a treat', 'เลี้ยงขนมสักอย่าง', 'Dengan belanja makan', 'Com um mimo'],
      ],
      weights: [1, 1, 1, 1],
    },
    fair: {
      ask: [
        'Do the right people get the credit in your team?',
        'ในทีมของคุณ คนที่ลงแรงจริงได้รับคำชมไหม',
        'Adakah orang yang betul mendapat penghargaan dalam pasukan anda?',
        'As pessoas certas recebem o crédito na sua equipe?',
      ],
      answers: frequency,
      low: 'unseen',
    },
    valued: {
      ask: [
        'How valued do you feel at work?',
        'คุณรู้สึกว่าตัวเองมีคุณค่าในที่ทำงานแค่ไหน',
        'Sejauh manakah anda rasa dihargai di tempat kerja?',
        'O quanto você se sente valorizado no trabalho?',
      ],
      ends: [
        ['Not valued', 'ไม่มีคุณค่าเลย', 'Tidak dihargai', 'Nada valorizado'],
        ['Highly valued', 'มีคุณค่ามาก', 'Sangat dihargai', 'Muito valorizado'],
      ],
      low: 'noticed',
    },
    hero: {
      ask: [
        'Who quietly made your work easier lately, and what exactly did they do?',
        'ช่วงนี้ใครช่วยให้งานคุณง่ายขึ้นแบบเงียบ ๆ แล้วเขาทำอะไรให้บ้าง',
        'Siapakah yang diam-diam memudahkan kerja anda, dan apakah yang dilakukannya?',
        'Quem facilitou seu trabalho discretamente nos últimos tempos, e o que essa pessoa fez?',
      ],
      skill: 'ps_empathy',
    },
    ownWin: {
      ask: [
        'What have you done this month that deserves a pat on the back?',
        'เดือนนี้คุณทำอะไรไปบ้างที่อยากตบไหล่ชมตัวเอง',
        'Apakah yang telah anda lakukan bulan ini yang patut dipuji?',
        'O que você fez este mês que merece um tapinha nas costas?',
      ],
      skill: 'ps_self_awareness',
    },
    celebrate: {
      ask: [
        'Does your team take the time to celebrate what went well?',
        'ทีมของคุณมีเวลาฉลองเรื่องที่ทำได้ดีด้วยกันไหม',
        'Adakah pasukan anda meluangkan masa untuk meraikan kejayaan?',
        'Sua equipe reserva tempo para comemorar o que deu certo?',
      ],
      answers: agreement,
    },
  },
  followUps: {
    noticed: {
      ask: [
        'Which piece of your work would you like somebody to notice?',
        'งานชิ้นไหนของคุณที่อยากให้มีคนมองเห็นบ้าง',
        'Hasil kerja manakah yang anda mahu orang perasan?',
        'Que parte do seu trabalho você gostaria que alguém notasse?',
      ],
    },
    unseen: {
      ask: [
        'Whose work deserves more light, and what have they done?',
        'งานของใครควรได้รับการมองเห็นมากกว่านี้ แล้วเขาทำอะไรไว้บ้าง',
        'Kerja siapakah yang patut lebih dihargai, dan apakah yang telah dibuatnya?',
        'O trabalho de quem merece mais destaque, e o que essa pessoa fez?',
      ],
    },
  },
};
