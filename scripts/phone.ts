import { parseArgs } from 'node:util';
import { features } from '../backend/company';
import { createServer } from '../backend/server';
import { type SceneKey, scenes } from '../src/app/router/scenes';
import { lookOn } from './phone/looking';
import { looks, type Platform, type Size } from './phone/looks';
import { Problem } from './tools/steps';

const help = `Starts the app as an Android phone and an iPhone run it, and saves pictures of what they show.
It needs neither a phone nor Android Studio or Xcode: scripts/phone is both phones.

  npm run phone [-- SCENE] [options]

  --on PHONE     android or ios (both)
  --size SIZE    small or tall (tall)
  --language L   en or th (en)
  --letters N    the letter size in the phone's settings, for example 1.3 (1)
  --as EMAIL     who is signed in, with a code from the mail (whoever may see the scene; without a scene nobody)
  --props JSON   the scene's props, for example '{"id":"a1"}' (those that the tests open it with)
  --wait TEXT    waits until this text shows
  --out DIR      where the pictures go (looks)

After a change the app is built anew, which takes about half a minute for each phone.`;

const readWish = (args: string[]) => {
  const text = { type: 'string' } as const;
  const options = {
    on: text,
    size: text,
    language: text,
    letters: text,
    as: text,
    props: text,
    wait: text,
    out: text,
    help: { type: 'boolean' },
  } as const;
  const one = <Name extends string>(name: string | undefined, names: readonly Name[], what: string) => {
    if (!names.includes(name as Name)) throw new Error(`There is no ${what} "${name}": ${names.join(', ')}`);
    return name as Name;
  };
  try {
    const { values, positionals } = parseArgs({ args, options, allowPositionals: true });
    const [scene] = positionals;
    const { on, size = 'tall', language = 'en', letters = '1', out = 'looks', props, ...rest } = values;
    const platforms = Object.keys(looks) as Platform[];
    return {
      ...rest,
      out,
      scene: scene ? one(scene, Object.keys(scenes) as SceneKey[], 'scene') : undefined,
      props: props ? (JSON.parse(props) as object) : undefined,
      platforms: on ? [one(on, platforms, 'phone')] : platforms,
      view: {
        size: one(size, Object.keys(looks.android) as Size[], 'size'),
        language: one(language, ['en', 'th'], 'language'),
        fontScale: Number(letters),
      },
    };
  } catch (error) {
    throw new Problem(`${String(error)}\n\n${help}`);
  }
};

export default async (args: string[]) => {
  const { platforms, view, ...wish } = readWish(args);
  if (wish.help) return console.log(help);
  const { address: cloud } = await createServer({ features });
  for (const platform of platforms) {
    const { file, faults } = await lookOn({ ...wish, cloud }, { platform, ...view });
    console.log([file, ...faults].join('\n  '));
  }
  process.exit();
};
