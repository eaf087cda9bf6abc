import { nameIn } from '#/shared/language/nameIn';
import type { Stage } from '#/shared/running/records';

type Field = 'stages_name' | 'avatar_name' | 'avatar_desc' | 'avatar_lg_desc' | 'booster_name' | 'booster_desc';

/** Returns a text of a stage in this language. The field without a suffix is Thai. */
export function stageText(stage: Stage, field: Field, language: string): string {
  const { [field]: name_th, ...others } = stage;
  const more = others as Readonly<Record<string, unknown>>;
  const name = (more[`${field}_en`] ?? '') as string;
  const names = more[`${field}s`] as Readonly<Record<string, string>> | undefined;
  return nameIn({ name, name_th, names }, language);
}
