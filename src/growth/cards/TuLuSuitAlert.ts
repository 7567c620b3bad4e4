/*
 * Shows the set bonus that a group of cards grants now, and the one that comes next. The lowest
 * level among the cards decides both, and suitText turns each into rich text with the colours from
 * look. The group's number arrives as the popup's data, and a notice takes the place of either
 * half that has no suit.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { careerOrFirst } from '#ui/tips/careerPart';
import { type SuitLook, suitText } from '../shared/suitText';
import { firstRows } from './cards';

const [ACTIVE, IDLE, LACKING, NEXT] = [TextStyle.good, TextStyle.bad, 4009, TextStyle.plain];
/**
 * A function rather than a constant, so the colours are read when a text is built and not when the
 * module loads.
 */
const look = (): Partial<SuitLook> => ({
    name: getCol(13),
    state: [getCol(ACTIVE), getCol(IDLE)],
    states: ['  （已激活）', ' （未激活）'],
    parts: [getCol(ACTIVE), getCol(LACKING)],
    gains: [getCol(ACTIVE), getCol(NEXT)],
});

/** What the cards of a group bring together. */
export class TuLuSuitAlert extends skinned(PopUpBase, 'TuLuSuitSkin') {
    override createBlackRect(): void {
        this.addShade();
    }

    override refr(): void {
        super.refr();
        const group = Number(this.opd.data);
        const cards = firstRows(cm.tuluNew[group]).map(({ order, name }) => ({
            name,
            level: gd.tulu.getTuLuLvByIndex(order),
        }));
        // The weakest card decides: levels 5, 3 and 4 give 3.
        const least = Math.min(...cards.map(({ level }) => level));
        const suits = Object.values(cm.tuluSuit[group] ?? {});
        // Relies on the suits standing in rising order of level. With needs of 1, 3 and 5 and a
        // lowest level of 3, this picks 3 and the search below picks 5.
        const now = suits.filter(({ level }) => level <= least).at(-1);
        const next = suits.find(({ level }) => level > least);
        const textOf = (suit: Row<'tuluSuit'>, isActive: boolean): string => {
            const parts = cards.map(({ name, level }) => ({ name, isMet: level >= suit.level }));
            // A reached suit shows its full number from the table. Otherwise the cards that meet
            // the level are counted: 5, 3 and 4 against a need of 4 give 2.
            const count = isActive ? suit.num : parts.filter(({ isMet }) => isMet).length;
            return suitText(
                [
                    {
                        name: `${suit.name}  ${Lang.get('所有藏宝达到{0}星', suit.level)}`,
                        count: Html.str(`(${count}/${suit.num})`, getCol(isActive ? ACTIVE : IDLE)),
                        attribute: careerOrFirst(suit.attr, '&', gd.player.career),
                        words: suit.desc,
                        isActive,
                        parts,
                    },
                ],
                look(),
            );
        };
        this.txt_title.text = `${firstRows(cm.tuluNew[group])[0]?.groupname ?? ''}${Lang.get('套装属性加成')}`;
        this.txt_now.runs = Html.toEle(now ? textOf(now, true) : '');
        this.txt_next.runs = Html.toEle(next ? textOf(next, false) : '');
        this.txt_noNow.visible = !now;
        this.txt_noNext.visible = !next;
    }
}
