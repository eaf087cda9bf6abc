import { agreement, quality, recency } from './answers';
import type { Category } from './question';

export const feedback: Category = {
  key: 'feedback',
  name: 'Feedback',
  colors: ['#2F70E6', '#3B2C9B'],
  picture: 'Feedback',
  daily: {
    lastHelpful: {
      ask: [
        'When did you last get feedback that really helped you?',
        'ครั้งล่าสุดที่คุณได้ฟีดแบ็กที่ช่วยได้จริงคือเมื่อไหร่',
        'Bilakah kali terakhir anda menerima maklum balas yang benar-benar membantu?',
        'Quando foi a última vez que você recebeu um feedback que ajudou de verdade?',
      ],
      answers: recency,
      low: 'wish',
    },
    comfortable: {
      ask: [
        'Can you tell a colleague openly when something bothers you?',
        'เวลามีเรื่องไม่สบายใจ คุณบอกเพื่อนร่วมงานตรงๆ ได้ไหม',
        'Bolehkah anda berterus terang kepada rakan sekerja apabila ada sesuatu yang mengganggu?',
        'Você consegue dizer abertamente a um colega quando algo te incomoda?',
      ],
      answers: agreement,
      low: 'easier',
    },
    asked: {
      ask: [
        'Have you asked anybody for feedback lately?',
        'ช่วงนี้คุณได้ขอฟีดแบ็กจากใครบ้างหรือยัง',
        'Sudahkah anda meminta maklum balas daripada sesiapa kebelakangan ini?',
        'Você já pediu feedback a alguém nos últimos dias?',
      ],
      answers: [
        ['Yes', 'ขอแล้ว', 'Sudah', 'Já'],
        ['Not yet', 'ยังไม่ได้ขอ', 'Belum lagi', 'Ainda não'],
      ],
    },
    form: {
      ask: [
        'Which kind of feedback helps you most?',
        'ฟีดแบ็กแบบไหนช่วยคุณได้มากที่สุด',
        'Maklum balas jenis apakah yang paling membantu anda?',
        'Que tipo de feedback mais te ajuda?',
      ],
      answers: [
        ['Straight to the point', 'ตรงประเด็น', 'Terus kepada isi', 'Direto ao ponto'],
        ['With an example', 'มีตัวอย่างประกอบ', 'Dengan contoh', 'Com um exemplo'],
        ['As a question', 'ชวนคิดด้วยคำถาม', 'Dalam bentuk soalan', 'Em forma de pergunta'],
        ['Right after the moment', 'บอกทันทีหลังเหตุการณ์', 'Sejurus selepas kejadian', 'Na hora em que acontece'],
      ],
      weights: [1, 1, 1, 1],
    },
    heard: {
      ask: [
        'When you speak up, how likely is it that something changes?',
        'เวลาคุณเสนอความเห็น มีโอกาสแค่ไหนที่จะเกิดการเปลี่ยนแปลง',
        'Apabila anda bersuara, sebesar manakah kemungkinan sesuatu berubah?',
        'Quando você se manifesta, qual a chance de algo mudar?',
      ],
      ends: [
        ['Nothing changes', 'ไม่เปลี่ยนเลย', 'Tiada yang berubah', 'Nada muda'],
        ['Things do change', 'เปลี่ยนแน่นอน', 'Pasti berubah', 'Com certeza muda'],
      ],
      low: 'unheard',
    },
    turned: {
      ask: [
        'Tell us about feedback that changed the way you work. What did you do differently afterwards?',
        'เล่าถึงฟีดแบ็กที่เปลี่ยนวิธีทำงานของคุณให้ฟังหน่อย หลังจากนั้นคุณทำอะไรต่างไปจากเดิม',
        'Ceritakan maklum balas yang mengubah cara anda bekerja. Apakah yang anda lakukan secara berbeza selepas itu?',
        'Conte sobre um feedback que mudou seu jeito de trabalhar. O que você passou a fazer diferente?',
      ],
      skill: 'ps_self_awareness',
    },
    process: {
      ask: [
        'Which of our ways of working could be better, and what would you try instead?',
        'วิธีทำงานแบบไหนของเราที่คุณคิดว่าน่าจะปรับ แล้วคุณอยากลองทำแบบไหนแทน',
        'Cara kerja kita yang manakah patut difikirkan semula, dan apakah yang anda ingin cuba sebagai ganti?',
        'O que no nosso jeito de trabalhar poderia ser melhor, e o que você tentaria no lugar?',
      ],
      skill: 'ps_critical_thinking',
    },
    meetings: {
      ask: [
        'How well do your meetings use the time?',
        'การประชุมของคุณใช้เวลาได้คุ้มค่าแค่ไหน',
        'Adakah mesyuarat anda memanfaatkan masa dengan baik?',
        'Suas reuniões aproveitam bem o seu tempo?',
      ],
      answers: quality,
      low: 'meeting',
    },
  },
  followUps: {
    wish: {
      ask: [
        'What would you like to get feedback on, and from whom?',
        'คุณอยากได้ฟีดแบ็กเรื่องอะไร และจากใคร',
        'Anda ingin maklum balas tentang apa, dan daripada siapa?',
        'Sobre o que você gostaria de receber feedback, e de quem?',
      ],
    },
    easier: {
      ask: [
        'What would make it easier for you to speak openly?',
        'อะไรจะช่วยให้คุณพูดตรงๆ ได้สบายใจขึ้น',
        'Apakah yang memudahkan anda untuk berterus terang?',
        'O que tornaria mais fácil para você falar abertamente?',
      ],
    },
    unheard: {
      ask: [
        'Which idea of yours deserved more attention?',
        'ไอเดียไหนของคุณที่ควรได้รับความสนใจมากกว่านี้',
        'Idea anda yang manakah patut diberi lebih perhatian?',
        'Qual ideia sua merecia mais atenção?',
      ],
    },
    meeting: {
      ask: [
        'Which meeting would you shorten or drop, and what should take its place?',
        'ประชุมไหนที่คุณอยากให้สั้นลงหรือยกเลิก แล้วควรมีอะไรมาแทน',
        'Mesyuarat manakah yang patut dipendekkan atau dihentikan, dan apakah gantinya?',
        'Qual reunião você encurtaria ou cancelaria, e o que colocaria no lugar?',
      ],
    },
  },
};
