export { QuizHeader } from './QuizHeader';
