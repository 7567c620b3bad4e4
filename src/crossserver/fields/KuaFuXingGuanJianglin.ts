import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { BossFieldPage, inOrder } from './BossFieldPage';
import type { FieldBoss } from './fieldBosses';

/** The officials of the stars, for whom guilds have tasks. */
export class KuaFuXingGuanJianglin extends BossFieldPage {
    protected override readonly taskTab = 2;

    protected override hasTaskReward(): boolean {
        return gd.task.getXingGuanTaskRed();
    }

    protected bosses({ monsterid, itemid }: Row<'kuafuzhanchang'>): FieldBoss[] {
        const [first = ''] = String(monsterid).split('|');
        return inOrder(readNumbers(first), String(itemid).split('|'), this.maps);
    }
}
