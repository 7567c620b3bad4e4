/*
 * Shows the suit bonus that the ten positions have reached together, and the one that follows it.
 * The lowest level among the positions picks both rows through suitsAt. showSuit then fills one
 * section for each row, or shows a plain label in its place where there is no row.
 */
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import type { Group } from '#kit/Group';
import type { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { attributesIn } from '../shared/attributes';
import { levelOf, lowestLevel, nameOf, POSITIONS, suitsAt } from './strength';

const [REACHED, UNREACHED, BONUS] = [TextStyle.good, 4009, 40071];

/** What the strengthening of all positions together brings, now and next. */
export class StrengthSuitAlert extends skinned(PopUpBase, 'StrengthSuitAlertSkin') {
    override createBlackRect(): void {
        this.addShade();
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player);
        // A suit needs all ten positions at its level, so the lowest one decides: nine positions
        // at 6 and one at 3 give the suit of level 3.
        const [current, next] = suitsAt(lowestLevel());
        this.showSuit(current, this.gp_cur, this.txt_no1, [
            this.txt_cur1,
            this.txt_curAtt,
            this.txt_equip1,
            this.txt_cur2,
        ]);
        this.showSuit(next, this.gp_next, this.txt_no2, [
            this.txt_next1,
            this.txt_nextAtt,
            this.txt_equip2,
            this.txt_next2,
        ]);
    }

    private showSuit(
        suit: Row<'buweiSuit'> | null,
        section: Group,
        none: Label,
        [title, bonus, names, text]: [Label, Label, Label, Label],
    ): void {
        // includeInLayout goes along with visible, so whichever of the two is hidden takes up no
        // room.
        section.visible = section.includeInLayout = suit !== null;
        none.visible = none.includeInLayout = suit === null;
        if (!suit) return;
        const isReached = (position: number): boolean => levelOf(position) >= suit.taozhuanglevel;
        // The current suit comes out at 10/10, because its level is at most the lowest one. The
        // next suit has at least one position short, so its count gets the bad colour.
        const count = POSITIONS.filter(isReached).length;
        const colour = getCol(count === POSITIONS.length ? REACHED : TextStyle.bad);
        title.runs = Html.toEle(suit.txt1 + Html.str(`(${count}/${POSITIONS.length})`, colour));
        bonus.runs = Html.toEle(attributesIn(suit.attribute, BONUS));
        names.runs = Html.toEle(
            POSITIONS.map(position => {
                const name = Html.str(nameOf(position), getCol(isReached(position) ? REACHED : UNREACHED));
                // The break comes after position 5 of 10, which makes two lines of five names.
                return name + (position === POSITIONS.length / 2 ? '<br>' : '   ');
            }).join(''),
        );
        text.text = suit.txt2;
    }
}
