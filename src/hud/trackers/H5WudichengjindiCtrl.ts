import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import type { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { eventClock } from './eventClock';

const [EVENT, REWARDS] = [19, 43115];

/** Follows who is left in the forbidden land. */
export class H5WudichengjindiCtrl extends skinned(UIBase, 'H5WudichengjindiCtrlSkin') {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.diyuzhilu);
        const rewards = readNumbers(globalText(REWARDS));
        this.list_item.items = rewards.map(id => GridFactory.createItemGridVo(id, null, 1));
        eventClock(this, this.txt_time, EVENT);
        this.showCounts();
    }

    override update(id: number): void {
        if (id === Notif.forbiddenLandChanged) this.redraw(this.showCounts);
    }

    private showCounts(): void {
        const { wudichengjindiInfo: info } = gd.diyuzhilu;
        if (!info) return;
        const write = (label: Label, name: string, count: number): void => {
            label.runs = [
                { text: Lang.get(name) },
                { text: String(count), color: getCol(count > 0 ? TextStyle.good : TextStyle.bad) },
            ];
        };
        write(this.txt_count1, '剩余Boss数量：', info.bossCount);
        write(this.txt_count2, '剩余小怪数量：', info.monsterCount);
    }
}
