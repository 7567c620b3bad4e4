/*
 * Shows the bosses of the current part of the day, chosen by the server's clock and not the
 * device's.
 */
import { DateUtil } from '#core/DateUtil';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { BossFieldPage, hourNow } from './BossFieldPage';
import { type FieldBoss, inOrder } from './fieldBosses';

const EVENING = 18;

/** Two demons by day, two others from the evening on. */
export class KuafuTianmolaixiPanel extends BossFieldPage {
    protected bosses({ monsterid, itemid }: Row<'kuafuzhanchang'>): FieldBoss[] {
        // The test becomes an index: 0 before 18 o'clock, 1 from then on. Of "11#12|13#14" the
        // evening shows 13 and 14; both groups share the same rewards.
        const group = Number(hourNow(DateUtil.serverNow()) >= EVENING);
        return inOrder(readNumbers(String(monsterid).split('|')[group] ?? ''), String(itemid).split('|'), this.maps);
    }
}
