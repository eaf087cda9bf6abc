const advice = [
  { from: 100, english: 'Excellent work!', thai: 'เยี่ยมไปเลย!' },
  { from: 80, english: 'Almost there!', thai: 'ยังได้อีกนิดน่า!' },
  { from: 60, english: 'Provide examples when possible', thai: 'หากยกตัวอย่างเข้าไปด้วยก็จะดีมาก' },
  { from: 20, english: 'Add more detail and structure', thai: 'ใส่รายละเอียดและเรียบเรียงคำเพิ่มอีกนิด' },
  { from: 0, english: 'Avoid sentence fragments', thai: 'เลี่ยงประโยคลอยๆ ขาดๆ ไม่ครบถ้วน' },
];

export const adviceFor = (effort: number) => advice.find(({ from }) => Math.round(effort) >= from);
