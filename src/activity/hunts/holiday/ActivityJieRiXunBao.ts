/*
 * Presents a festival hunt with two rule texts, its prizes and the time left, and leads on to the
 * hunt. refr fills the page from the tables; the button hands goToEvent a callback that enters the
 * hunt at the place named in the activity's link.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ITEM } from '#core/tables/item';
import { readCost, readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityPage } from '../../ActivityPage';
import { goToEvent } from '../../events/goToEvent';
import { enterHunt } from '../enterHunt';
import { lookAtHunt } from '../lookAtHunt';
import { prizesIn } from './prizes';

const BOX = 2;
const RULES = [2784, 2785] as const;

/** The hunt of a festival: what it brings, and the way to it. */
export class ActivityJieRiXunBao extends skinned(ActivityPage, 'ActivityJieRiXunBaoSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.go, this.btn_go);
    }

    override refr(): void {
        super.refr();
        lookAtHunt(this, this.actMsg);
        [this.txt_desc1, this.txt_desc2].forEach((label, at) => {
            label.runs = Html.toEle(Lang.getId(RULES[at] ?? 0));
        });
        this.list_item.items = prizesIn(this.actMsg.id, 1).flatMap(({ itemId }) => {
            const [{ id, count } = { id: 0, count: 0 }] = readCost(itemId);
            // A box whose row has isShow is replaced by what getAllBox gives for it, and flatMap
            // sets that among the other prizes in one list.
            const isOpen = cm.item[id]?.[ITEM.useType] === BOX && cm.box[id]?.isShow;
            return isOpen ? BoxUtil.getAllBox(id) : GridFactory.createItemGridVo(id, null, count);
        });
        this.showTimeLeft(this.txt_time, { prefix: '' });
    }

    private go(): void {
        // The second number is the place: 12 and 7 give 7, and a link with a single number gives
        // 0.
        const [, place = 0] = readNumbers(String(this.actMsg.link));
        goToEvent(this.actMsg, () => enterHunt(this.actMsg, place));
    }
}
