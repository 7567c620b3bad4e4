import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { BossFieldPage } from './BossFieldPage';
import { type FieldBoss, inOrder } from './fieldBosses';

/** From then on players are told which of them stand there. */
const TELLS_FROM = 2_630_000;

/** The officials of the stars, for whom guilds have tasks. */
export class KuaFuXingGuanJianglin extends BossFieldPage {
    protected override readonly taskTab = 2;

    protected override hasTaskReward(): boolean {
        return gd.task.getXingGuanTaskRed();
    }

    protected bosses({ monsterid, itemid }: Row<'kuafuzhanchang'>): FieldBoss[] {
        const [first = ''] = String(monsterid).split('|');
        const maps = Logic.checkCondition(TELLS_FROM) ? this.maps : []; // without a map nothing is told of them
        return inOrder(readNumbers(first), String(itemid).split('|'), maps);
    }
}
