import { useAppSelector } from '#/app/store';
import { Avatar } from '#/shared/common/Avatar';
import { kept, useRecord } from '#/shared/reading';
import { readUser } from '#/shared/records/user';
import { smallPictureOf } from './person';
import { userIn } from './users';

const SECONDS = 600;

const readPicture = kept(SECONDS, async (email: string) => smallPictureOf(await readUser(email)));

interface Props {
  email: string | undefined;
  size?: number;
}

const ReadPicture = ({ email, size }: Props) => <Avatar picture={useRecord(readPicture, email).record} size={size} />;

/** The picture of somebody of whom only the address is known. */
export function PersonPicture({ email, size }: Props) {
  const user = useAppSelector((state) => userIn(state.main.all_users, email));
  return user || !email ? (
    <Avatar picture={smallPictureOf(user)} size={size} />
  ) : (
    <ReadPicture email={email} size={size} />
  );
}
