import { recordName } from '#/shared/people/names';
import { userTime, zoneOf } from '#/shared/time';
import { minutesOf, type Session } from './session';

/**
 * A guest's sign-up for a session. Its copy of the session is from that time: read the session itself for current
 * values.
 */
export interface SignUp
  extends Pick<
    Session,
    | 'class_name'
    | 'class_description'
    | 'class_datetime'
    | 'timezone'
    | 'class_location'
    | 'class_limit'
    | 'class_price'
    | 'create_user'
    | 'create_name'
    | 'create_date'
  > {
  class_id: string;
  company: string;
  signup_email: string;
  signup_firstname: string;
  signup_lastname: string;
  signup_name: string;
  signup_date: string;
  signup_timezone?: number;
  minutes: number;
}

interface Guest {
  company: string;
  email: string;
  firstname: string;
  lastname: string;
  timezone?: number | null;
}

/** Returns the document for a guest's sign-up. */
export const signUpOf = (class_id: string, session: Session, guest: Guest, at = new Date()): SignUp => ({
  class_id,
  class_name: session.class_name,
  class_description: session.class_description,
  class_datetime: session.class_datetime,
  timezone: session.timezone,
  class_location: session.class_location,
  class_limit: session.class_limit,
  class_price: session.class_price,
  minutes: minutesOf(session),
  create_user: session.create_user,
  create_name: session.create_name,
  create_date: session.create_date,
  company: guest.company,
  signup_email: guest.email,
  signup_firstname: guest.firstname,
  signup_lastname: guest.lastname,
  signup_name: recordName(guest),
  signup_date: userTime(guest.timezone, at),
  signup_timezone: zoneOf(guest.timezone),
});
