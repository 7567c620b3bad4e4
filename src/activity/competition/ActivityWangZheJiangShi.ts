/*
 * Fills two lists of rewards from the activity's `param` and adds its description and the time
 * left; nothing here can be claimed.
 */
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { GridFactory } from '#core/GridFactory';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Html } from '#core/Html';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityPage } from '../ActivityPage';

const slots = (ids = ''): ItemGridData[] => readNumbers(ids).map(id => GridFactory.createItemGridVo(id, null, 1));

/** Shows the rewards of a contest before it is decided. */
export class ActivityWangZheJiangShi extends skinned(ActivityPage, 'ActivityWangZheJiangShiSkin') {
    override refr(): void {
        super.refr();
        // `3#4|5` gives `3#4` to the first list and `5` to the second. Without a bar `second` is
        // undefined, and `slots` uses its default.
        const [first, second] = String(this.actMsg.param).split('|');
        this.list_first.items = slots(first);
        this.list_second.items = slots(second);
        this.txt_desc.runs = Html.toEle(ActivityTimeUtil.getActivtyDesc(this.actMsg));
        this.showTimeLeft(this.txt_time);
    }
}
