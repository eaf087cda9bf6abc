import type { Wording } from '#/shared/language';
import type { PowerSkillKey } from '#/shared/powerSkills';

/** What a text shows of a skill, from level 1 to 5. */
const descriptions: Record<PowerSkillKey, readonly Wording[]> = {
  ps_critical_thinking: [
    [
      'Relies on intuition, struggles with objectivity and considering multiple perspectives.',
      'อาศัยสัญชาตญาณ ลำบากกับการไม่มีอคติและการคิดพิจารณาจากหลายๆ มุมมอง',
    ],
    ['Able to identify simple problems, may need guidance.', 'สามารถระบุถึงปัญหาง่ายๆ ได้ แต่อาจต้องการการชี้นำ'],
    [
      'Able to analyze information objectively, consider multiple perspectives, and solve problems.',
      'สามารถวิเคราะห์ข้อมูลได้อย่างไม่มีอคติ คิดพิจารณาจากหลายๆ มุมมอง และแก้ปัญหา',
    ],
    [
      'Skilled in analyzing complex information, finding patterns, and developing effective solutions.',
      'มีทักษะในการวิเคราะห์ข้อมูลที่ซับซ้อน ค้นพบรูปแบบและปรับปรุงการแก้ไขปัญหาได้อย่างมีประสิทธิภาพ',
    ],
    [
      'Advanced analysis skills, able to think creatively and make well-informed decisions in challenging situations.',
      'มีทักษะในการวิเคราะห์ขั้นสูง สามารถคิดเชิงสร้างสรรค์และใช้ความรอบรู้ในการตัดสินใจในสถานการณ์ที่ยากลำบาก',
    ],
  ],
  ps_empathy: [
    [
      'Struggles to understand and connect with the emotions and experiences of others.',
      'ลำบากที่จะเข้าใจและเข้าถึงอารมณ์และสิ่งที่คนอื่นได้พบเจอ',
    ],
    [
      'Able to recognize the emotions of others, but may struggle to respond in a compassionate and understanding way.',
      'สามารถที่จะรับรู้ถึงอารมณ์ของคนอื่น แต่อาจมีปัญหาในการตอบสนองด้วยความเห็นอกเห็นใจและความเข้าใจ',
    ],
    [
      'Able to understand and connect with the emotions and experiences of others, able to respond in a supportive and empathetic way.',
      'สามารถที่จะเข้าใจและเข้าถึงอารมณ์และสิ่งที่คนอื่นได้พบเจอ สามารถที่จะตอบสนองในลักษณะของการซัพพอร์ตและเห็นอกเห็นใจผู้อื่น',
    ],
    [
      'Consistently demonstrates a deep understanding and connection with the emotions and experiences of others, able to respond in a compassionate and understanding way.',
      'แสดงให้เห็นถึงความเข้าใจอย่างลึกซึ้งอย่างสม่ำเสมอ รวมทั้งเข้าถึงอารมณ์และสิ่งที่ผู้อื่นได้พบเจอ และสามารถที่จะตอบสนองด้วยความเห็นอกเห็นใจและความเข้าใจ',
    ],
    [
      'Naturally empathetic and able to connect with others on a deep level, able to provide comfort and support in even the most challenging situations.',
      'มีความเข้าอกเข้าใจตามธรรมชาติ และสามารถที่จะเข้าถึงผู้อื่นได้อย่างลึกซึ้ง สามารถที่จะสร้างความสบายใจและให้การสนับสนุนแม้ในสถานการณ์ที่ยากลำบากที่สุด',
    ],
  ],
  ps_self_awareness: [
    ['Difficulty recognizing own emotions and impact on others.', 'ลำบากในการรับรู้ถึงอารมณ์ของตนเองและผลกระทบที่มีต่อคนอื่น'],
    ['Some understanding of own emotions and behavior.', 'เข้าใจถึงอารมณ์และพฤติกรรมของตนเองอยู่บ้าง'],
    [
      'Good understanding of own emotions and behavior, some insight into strengths and weaknesses.',
      'เข้าใจถึงอารมณ์และพฤติกรรมของตนเองได้ดี มีความเข้าใจเรื่องจุดแข็งและจุดอ่อนอยู่บ้าง',
    ],
    [
      'Deep understanding of own emotions, able to regulate behavior effectively.',
      'เข้าใจอารมณ์ของตนเองอย่างลึกซึ้ง สามารถควบคุมพฤติกรรมได้เป็นอย่างดี',
    ],
    [
      'Highly developed self-awareness, able to understand self and others in complex social situations.',
      'มีการพัฒนาการตระหนักรู้ตนเองขั้นสูง สามารถเข้าใจตนเองและผู้อื่นในสถานการณ์ทางสังคมที่ซับซ้อนได้',
    ],
  ],
  ps_leadership: [
    [
      'Tends to accept the status quo, lacks initiative and proactivity.',
      'มักยอมรับในสภาพที่เป็นอยู่ ขาดความคิดริเริ่มและเตรียมการในเชิงรุก',
    ],
    [
      'Aware of the need for change, but may struggle to take action.',
      'ตระหนักถึงความจำเป็นในการเปลี่ยนแปลง แต่อาจจะลำบากในการลงมือทำ',
    ],
    [
      'Able to identify areas for improvement and take some proactive steps to effect change.',
      'สามารถระบุถึงจุดที่จะต้องปรับปรุง และลงมือเชิงรุกเพื่อทำให้เกิดการเปลี่ยนแปลง',
    ],
    [
      'Consistently challenges the status quo, able to drive positive change and create innovative solutions.',
      'คอยท้าทายสิ่งที่เป็นอยู่อยู่เสมอ สามารถที่จะขับเคลื่อนการเปลี่ยนแปลงที่ดีและสร้างวิธีแก้ไขปัญหาอย่างสร้างสรรค์',
    ],
    [
      'Natural ability to challenge the status quo, inspires and motivates others to bring about significant change.',
      'มีความสามารถตามธรรมชาติที่จะท้าทายสิ่งที่เป็นอยู่ สร้างแรงบันดาลใจและจูงใจผู้อื่นให้ร่วมสร้างการเปลี่ยนแปลงครั้งสำคัญ',
    ],
  ],
  ps_initiative_making: [
    [
      'Lacks proactivity and struggles to take the first step towards a goal.',
      'ขาดการเตรียมการเชิงรุก และติดขัดที่จะเริ่มลงมือทำเพื่อไปให้ถึงจุดหมาย',
    ],
    [
      'May take some small steps towards goals, but may need encouragement or support.',
      'อาจเริ่มทำอะไรนิดๆ หน่อยๆ เพื่อไปให้ถึงจุดหมาย แต่อาจจำเป็นที่จะต้องได้กำลังใจหรือการสนับสนุน',
    ],
    [
      'Proactive in taking action towards goals, but may struggle with complex or challenging projects.',
      'มีการลงมือเชิงรุกเพื่อไปให้ถึงเป้าหมาย แต่อาจจะติดขัดเมื่อเจอเรื่องที่ซับซ้อนหรือท้าทาย',
    ],
    [
      'Consistently takes initiative and drives progress towards goals, even in the face of obstacles.',
      'ใช้ความคิดริเริ่มและคอยผลักดันให้ถึงเป้าหมายอยู่เสมอ แม้ต้องเจอกับอุปสรรค',
    ],
    [
      'Natural ability to take initiative and drive progress, able to turn ideas into action with ease.',
      'มีความสามารถตามธรรมชาติในการใช้ความคิดริเริ่มและการไปให้ถึงเป้าหมาย สามารถที่จะเปลี่ยนไอเดียให้เป็นการลงมือทำได้อย่างง่ายดาย',
    ],
  ],
  ps_optimism: [
    [
      'Tends to focus on negative outcomes and struggles to see the bright side of things.',
      'มักโฟกัสไปที่ผลในแง่ลบ การมองเห็นด้านดีๆ ของสิ่งต่างๆ นั้นเป็นเรื่องยากลำบาก',
    ],
    [
      'Able to find some positivity in difficult situations, but may struggle to maintain a hopeful outlook.',
      'สามารถมองเห็นด้านบวกในสถานการณ์ที่ยากลำบากอยู่บ้าง แต่ก็อาจจะมีความลำบากที่จะคอยทำให้ตัวเองมีความหวังเอาไว้',
    ],
    [
      'Generally positive outlook, able to see potential for good in most situations.',
      'โดยทั่วไปมีมุมมองด้านบวก สามารถมองเห็นโอกาสที่ดีในสถานการณ์ส่วนใหญ่',
    ],
    [
      'Consistently positive outlook, able to maintain hope and optimism even in difficult circumstances.',
      'มีมุมมองเชิงบวกอยู่เสมอ สามารถที่จะรักษาความหวังและมองโลกในแง่ดีในสถานการณ์ที่ยากลำบาก',
    ],
    [
      'Naturally optimistic outlook, able to inspire and motivate others with their positive perspective.',
      'เป็นคนมองโลกในแง่ดีโดยธรรมชาติ สามารถสร้างแรงบันดาลใจและจูงใจผู้อื่นด้วยมุมมองที่ดี',
    ],
  ],
};

/** Undefined for an unknown skill and for a level that has no description. */
export const getRatingDescriptions = (skill: string, level: number): Wording | undefined =>
  Object.hasOwn(descriptions, skill) ? descriptions[skill as PowerSkillKey][level - 1] : undefined;
