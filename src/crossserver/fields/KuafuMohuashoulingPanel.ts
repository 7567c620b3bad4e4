import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { BossFieldPage } from './BossFieldPage';
import { type FieldBoss, inOrder } from './fieldBosses';

/** Bosses that return after a while, each with its countdown. */
export class KuafuMohuashoulingPanel extends BossFieldPage {
    protected bosses({ monsterid, itemid }: Row<'kuafuzhanchang'>): FieldBoss[] {
        return inOrder(readNumbers(String(monsterid)), String(itemid).split('|'), this.maps, 'return');
    }
}
