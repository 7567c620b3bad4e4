import { DateUtil } from '#core/DateUtil';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { BossFieldPage, hourNow } from './BossFieldPage';
import { type FieldBoss, inOrder } from './fieldBosses';

/** The wave that has come within the last two hours; the first one if none has. */
const waveAt = (hour: number, starts: readonly number[]): number =>
    Math.max(
        0,
        starts.findIndex(start => start === hour || start === hour - 1),
    );

/** Bosses that come in waves, at hours of their own. */
export class KuafuDishalaixiPanel extends BossFieldPage {
    protected override readonly taskTab = 0;

    protected bosses({ time, monsterid, itemid }: Row<'kuafuzhanchang'>): FieldBoss[] {
        const wave = waveAt(hourNow(DateUtil.serverNow()), String(time).split('|').map(Number));
        const monsters = readNumbers(String(monsterid).split('|')[wave] ?? '');
        return inOrder(monsters, String(itemid).split('|'), this.maps, 'place');
    }
}
