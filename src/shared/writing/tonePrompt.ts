const common =
  'Friendly, Respectful, Encouraging, Empathetic, Patient, Collaborative, Open-minded, Constructive, Polite, ' +
  'Appreciative, Aggressive, Condescending, Passive-aggressive, Impatient, Dismissive, Sarcastic, Defensive, Rude, ' +
  'Gossiping';

const toneOnly = (feedback: string) =>
  `Identify the dominant tone of the response from this list: ${common}, Overly critical. ` +
  `Strictly structure the response data as a JSON object with the one key "tone". Response: "${feedback}"`;

/**
 * Returns the prompt for the tone of an answer, for the rating of its skill if it has one, and for an explanation in a
 * language.
 */
export function tonePrompt(question: string, feedback: string, skill?: string, language?: string | false | null) {
  if (!skill) return toneOnly(feedback);
  return [
    `On a scale of 0 to 10, rate how well "${skill}" is expressed in this statement in response to the question, ` +
      `"${question}". Rate specific, detailed and relevant responses very highly. Rate vague, unclear, incomplete or ` +
      'irrelevant responses poorly. Do not penalise phrases or emojis that make the response friendly and approachable.',
    `Strictly identify the dominant tone of the response from this list: ${common}, Concerned.`,
    language
      ? 'As a skills coach, explain the rating to reinforce strengths and identify areas for improvement. If the ' +
        'explanation focuses on strengths and there is no obvious room for improvement, the rating should be 9 or 10.'
      : 'As a skills coach, let the rating reinforce strengths and identify areas for improvement. If there is no ' +
        'obvious room for improvement, the rating should be 9 or 10.',
    `Response: "${feedback}"`,
    `Strictly structure the response data as a JSON object: {"rating": integer, "tone": "from list ONLY"${
      language ? `, "explanation": "Short, clear, specific 2 sentences in ${language}"` : ''
    }}`,
  ].join('\n\n');
}
