/*
 * Shows the button while the current map is listed and the bag holds the item, counts its cooldown
 * down on the label, and uses one item on request.
 */
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { ITEM } from '#core/tables/item';
import { readNumbers } from '#core/text/lists';
import type { BottomBar } from './BottomBar';

const RALLY = 8574;
const MAPS = 43273;

/** On some maps the player can call others with an item: its button, and how long it rests. */
export class RallyItem {
    private zhaoJiTimeId: (() => void) | null = null;

    constructor(private readonly bar: BottomBar) {}

    updateZhaoJi(): void {
        const { grp_zhaoJi, label_zhaoJi } = this.bar;
        // The old countdown ends before any return, so it can't write to the label later.
        this.zhaoJiTimeId?.();
        grp_zhaoJi.visible = readNumbers(globalText(MAPS)).includes(gd.map.curMapId) && gd.bag.getCount(RALLY) > 0;
        const end = gd.player.itemGroupCdDic[cm.item[RALLY]?.[ITEM.coolDownGroup] ?? 0] ?? 0;
        label_zhaoJi.visible = grp_zhaoJi.visible && end > DateUtil.serverNow();
        if (!label_zhaoJi.visible) return;
        // The cooldown's end is in milliseconds and the countdown takes seconds: 90000 becomes 90.
        this.zhaoJiTimeId = this.bar.countDown(
            end / 1000,
            left => {
                label_zhaoJi.text = Lang.get('使用CD:{0}s', left);
            },
            () => {
                label_zhaoJi.visible = false;
            },
        );
    }

    use(): void {
        const item = gd.bag.itemList.find(({ itemId }) => itemId === RALLY);
        // Without such an item in the bag nothing happens.
        if (item) gd.bag.useItem(gd.forge.cloneEquip(item));
    }
}
