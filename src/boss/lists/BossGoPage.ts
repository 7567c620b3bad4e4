import { XuanshangModel } from '#net/messages/groups/XuanshangModel';
import { travelFrom } from '#ui/travelFrom';
import type { BossRow } from '../model/bossRows';
import { firstNumber } from '../model/monsters';
import { BossListPage } from './BossListPage';

/** A list of single bosses: one button leads to the chosen one. */
export abstract class BossGoPage extends BossListPage {
    /** All rows show their counts, so the server is asked about each. */
    protected override askCounts(): void {
        for (const row of this._list.items.source) XuanshangModel.ins().send3((row as BossRow).type);
    }

    protected override askAbout(_row: BossRow): void {}

    protected go(): void {
        const { deliver, showid } = this.cfg ?? {};
        const way = firstNumber(deliver);
        if (way) travelFrom(this, way, true, firstNumber(showid));
    }
}
