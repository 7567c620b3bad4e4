import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { Image } from '#kit/Image';
import type { AttrComponent } from '../../attributes/AttrComponent';
import type { PieceRecord } from './Piece';

const [BETTER, WORSE] = ['arrow_better', 'arrow_worse'];
const GAP = 12;

/** All that a piece's own attributes add up to. */
function totalsOf({ jiPinBean }: PieceRecord, row: Row<'item'>): Dict<number> {
    const career = row[ITEM.career] || gd.player.career;
    const own = CommonUtils.getAttrMapByStr(CommonUtils.getAttributeBycareer(row[ITEM.attributes], career));
    return CommonUtils.mergeAttrObj([own, CommonUtils.getJiPinMap(jiPinBean) ?? {}]);
}

/** A pair is shown as one, and both its halves count. */
const worth = (totals: Dict<number>, id: number): number =>
    (totals[id] ?? 0) + (CommonUtils.isSpecialAttr(id) ? (totals[CommonUtils.getMaxAttrId(id)] ?? 0) : 0);

const shownName = (id: number): string =>
    (CommonUtils.isSpecialAttr(id) ? CommonUtils.getSpecialAttrName(id) : undefined) ??
    cm.attribute_score[id]?.description ??
    '';

/** For each line of a text of attributes: 1 better than the worn piece, -1 worse, 0 the same. */
function compareLines(text: string, own: Dict<number>, worn: Dict<number>): number[] {
    const ids = Object.keys({ ...own, ...worn }).map(Number);
    return text.split('<br>').map(line => {
        const plain = line.replace(/<[^>]+>/g, '');
        const id = ids.find(one => shownName(one) && plain.startsWith(`${shownName(one)}  `));
        return id === undefined ? 0 : Math.sign(worth(own, id) - worth(worn, id));
    });
}

/** The arrows behind attributes that are better or worse than those of the worn piece. */
export class ArrowsFactory {
    static readonly ins = new ArrowsFactory();
    private arrows: Image[] = [];

    /** Marks the lines of a block that shows `text`. */
    compare(
        shown: AttrComponent,
        text: string,
        piece: readonly [PieceRecord, Row<'item'>],
        worn: readonly [PieceRecord, Row<'item'>],
    ): void {
        this.dispose();
        const x = shown.width + GAP;
        compareLines(text, totalsOf(...piece), totalsOf(...worn)).forEach((difference, line) => {
            if (!difference) return;
            const image = new Image(difference > 0 ? BETTER : WORSE);
            this.arrows.push(shown.addChild(Object.assign(image, { x, y: shown.lineY(line) })));
        });
    }

    dispose(): void {
        for (const arrow of this.arrows) arrow.dispose();
        this.arrows = [];
    }
}
