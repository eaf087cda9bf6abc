import { boosters } from '#/shared/running/boosters';
import {
  dayPath,
  extraPath,
  type RunningDay,
  type Stage,
  type Stock,
  stagesPath,
  stockPath,
} from '#/shared/running/records';
import { boostersLeft, type Extra } from '#/shared/running/stock';
import { weekStart } from '../calendar';
import type { Cloud, Fields } from '../feature';
import { Random } from '../random';

/** So many boosters lie on a company's track each week. */
const LYING = 3;

interface Week {
  monday: string;
  emails: string[];
}

/** Who is early in the week finds a booster on the way. */
export function pickUp(cloud: Cloud, { email, company, house }: Fields, date: string): void {
  const path = dayPath(email, date);
  const day = cloud.document<RunningDay>(path);
  const monday = weekStart(date);
  const known = cloud.get<Week>(`running_track_pickups/${company}`);
  const emails = known?.monday === monday ? known.emails : [];
  if (!day || day.booster_today || monday < (known?.monday ?? '') || emails.length >= LYING || emails.includes(email))
    return;
  cloud.set(`running_track_pickups/${company}`, { monday, emails: [...emails, email] });

  const { key, name } = new Random(`pickup/${email}/${monday}`).pick(boosters);
  const stage = cloud.document<Stage>(`${stagesPath}/${key}`);
  cloud.change(path, { booster_today: { booster: name, image: stage?.fileurl_booster_active ?? '', status: false } });
  const stock = cloud.document<Stock>(stockPath(email, key));
  const extra = cloud.document<Extra>(extraPath({ email, company, house }, key));
  cloud.put(stockPath(email, key), {
    booster_name: name,
    booster_name_en: name,
    booster_qty: boostersLeft(stock, extra, stage) + 1,
  });
}
