import { join } from 'node:path';
import { emailKey } from '../../backend/company/records';
import type { SceneKey } from '../../src/app/router/scenes';
import { Company } from '../../tests/company';
import { propsOf, viewerOf } from '../../tests/scenes';
import { bundleFor } from './bundle';
import { signIn } from './journeys';
import { lookOf, type Platform, type Size } from './looks';
import { startPhone } from './startPhone';
import { enter, visit } from './visit';

export interface Wish {
  /** Nothing shows where the app itself leads. */
  scene?: SceneKey;
  props?: object;
  /** Who is signed in; '' for nobody. */
  as?: string;
  out: string;
  /** Address of the local cloud, and the data set to open there; else each picture gets a fresh copy of the demo. */
  cloud: string;
  data?: string;
  wait?: string;
}

export interface View {
  platform: Platform;
  size: Size;
  language: string;
  fontScale?: number;
}

/** Saves a picture of a scene as a phone draws it. Returns the file, and all that went wrong. */
export async function lookOn(wish: Wish, { platform, size, language, fontScale }: View) {
  const name = [wish.scene ?? 'start', platform, size, language].join('-');
  const file = join(wish.out, `${name}.png`);
  const data = wish.data ?? `demo--look-${process.pid}-${name}`.toLowerCase();
  const company = new Company(wish.cloud, data);
  const bundle = await bundleFor(platform);
  const phone = await startPhone({ look: lookOf(platform, size, fontScale), bundle, cloud: wish.cloud, data });
  const faults: string[] = [];
  try {
    const as = wish.as ?? (wish.scene ? viewerOf(wish.scene) : '');
    if (as) await company.setValue(`users/${emailKey(as)}/language`, language);
    if (as) await (wish.scene ? enter : signIn)(phone, company, as);
    if (wish.scene) await visit(phone, wish.scene, (wish.props ?? (await propsOf(wish.scene, company))) as never);
    if (wish.wait) await phone.until(wish.wait);
    await phone.rest();
  } catch (error) {
    faults.push(String(error));
  }
  await phone.picture(file);
  faults.push(...phone.errors.map(({ stack }) => stack), ...phone.covered(), ...phone.spoilt());
  phone.close();
  return { file, faults };
}
