/*
 * Spreads one ordered run of prizes over three lists and writes the count of the whole server
 * below them. MapHuntPage asks for the counts and calls showForTreasures again when they change.
 */
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { ActivityXunBao8888Render } from './ActivityXunBao8888Render';
import { MapHuntPage } from './MapHuntPage';

/** Where each row of prizes ends. */
const ROWS = [0, 5, 9, 12];

/** A hunt on a map with prizes for the whole server. */
export class ActivityXunBao8888Pop extends skinned(MapHuntPage, 'ActivityXunBao8888Skin') {
    override myCreated(): void {
        super.myCreated();
        for (const list of [this.list_reward, this.list_reward1, this.list_reward2])
            list.itemRenderer = ActivityXunBao8888Render;
    }

    override refr(): void {
        super.refr();
        this.txt_desc.runs = Html.toEle(ActivityTimeUtil.getActivtyDesc(this.actMsg));
        // An activity without a target leaves the label as it is.
        if (this.target !== undefined) this.xunbaocount.text = `${this.target}`;
    }

    protected override showForTreasures(): void {
        const { prizes } = this;
        [this.list_reward, this.list_reward1, this.list_reward2].forEach((list, row) => {
            // The first list takes prizes 0 to 4, the second 5 to 8, the third 9 to 11. Copies
            // give the lists new objects at each drawing, although the table's rows stay the same.
            list.items = prizes.slice(ROWS[row], ROWS[row + 1]).map(prize => ({ ...prize }));
        });
        this.txt_info.text = `${Lang.get('全服次数: ')}${this.summary}`;
    }
}
