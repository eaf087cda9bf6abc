export { getFormatName, shortName } from './names';
export { choiceOf, ColleagueField, noPerson, PeopleField, type PersonChoice } from './PeopleField';
export { type Person, personOf } from './person';
export { PersonRow, type RowDetails } from './PersonRow';
export { type Colleague, readDirectReports, readPeople, type Report } from './records';
export { type Search, searchAmong } from './search';
export { usePeople } from './usePeople';
export { PersonPicture } from './PersonPicture';
export { loadAllUsers, userIn } from './users';
