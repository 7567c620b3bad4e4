import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';

type Entry = Row<'zn'>;

/** The entries that the player may read, in their order. */
export const listEntries = (): Entry[] =>
    Object.values(cm.zn).filter(({ conditions }) => Logic.checkCondition(conditions));

/** Whether an entry calls for the player, who has not read it since the client started. */
export const isNews = ({ id, prompt }: Entry): boolean => Boolean(prompt) && !gd.angler.onceRedDic[id - 1];

/** The player reads an entry. */
export function markRead({ id, prompt }: Entry): void {
    if (prompt) gd.angler.onceRedDic[id - 1] = true;
}
