import { cm } from '#core/cm';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';

/** What a goal asks for: its caption, and the text with what has been counted. */
export function goalText({ speicalinfo, param, count }: Row<'goals'>, done: number): [caption: string, text: string] {
    if (!speicalinfo) return ['', ''];
    const [caption = '', text = ''] = speicalinfo.split('|');
    const [first = '', second = ''] = readNumbers(param).map(id => cm.getMonsterConfig(id)?.name ?? '');
    return [caption, Lang.get(text, done, first, second, count)];
}
