/*
 * Adds up the attributes of the cards in one land or in several, together with the stage reward
 * that each land has reached, and shows the sum as text. The popup's data picks the lands, gainsOf
 * collects the attribute strings of each, and a change of the cards repeats the sum.
 */
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { EMPERORS } from './cards';

const ONLY_EMPERORS = 1;
const OTHERS = [1, 2, 3, 4];
const [NAMES, VALUES] = [TextStyle.plain, TextStyle.good];

/** What all cards bring together: those of the emperors, or all others. */
export class TuLuTotleAttr extends skinned(PopUpBase, 'TuLuTotleAttrSkin') {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.tulu);
        this.showTotal();
    }

    override update(id: number): void {
        if (id === Notif.monsterCardsChanged) this.redraw(this.showTotal);
    }

    private showTotal(): void {
        const lands = Number(this.opd.data) === ONLY_EMPERORS ? [EMPERORS] : OTHERS;
        const total = CommonUtils.getNewAttr(lands.flatMap(gainsOf));
        this.txt_attr.runs = Html.toEle(CommonUtils.getAttrByDisplay3(total, true, getCol(NAMES), getCol(VALUES)));
        this.grp_none.visible = !total;
    }
}

/** What the cards of a land bring, and the stage that they have reached. */
function gainsOf(land: number): (string | undefined)[] {
    const total = gd.tulu.getTotleLevelByLand(land);
    // Relies on rewards standing in rising order of needLevel: with needs of 10, 20 and 30 and a
    // total of 25, the one for 20 is taken. Lower stages are not added to it.
    const stage = (cm.tuluReward[land] ?? []).filter(({ needLevel }) => needLevel <= total).at(-1);
    const cards = Object.values(cm.tulu[land] ?? {}).map(rows => {
        const [first] = Object.values(rows);
        return first && rows[gd.tulu.getTuLuLvByIndex(first.order)]?.attr;
    });
    return [...cards, stage?.reward];
}
