import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { Group } from '#kit/Group';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';

const MOST = 6;
/** Colours of a bonus: the next one, and the one that is active. */
const [COMING, ACTIVE] = ['ff0500', '00ffff'];
const INDENT = ' '.repeat(14);

/** What the treasures of each suit bring by their lowest grade, and what the next grade would. */
export class LingBaoSuitPanel extends skinned(UIBase, 'LingBaoSuitPanelSkin') {
    override refr(): void {
        super.refr();
        const suits = cm.lingbaosuit[1] ?? [];
        for (let at = 0; at < MOST; at++) {
            const suit = suits[at];
            this.part(Group, `grp_suit${at + 1}`).visible = suit !== undefined;
            if (suit) this.showSuit(at, suit);
        }
    }

    private showSuit(at: number, { equipid }: Row<'lingbaosuit'>): void {
        const grades = readNumbers(equipid).map(position => gd.player.equipInfo[position]?.config?.[ITEM.rank] ?? 0);
        const grade = Math.min(...grades);
        const now = cm.lingbaosuit[grade]?.[at];
        const next = cm.lingbaosuit[grade + stepAfter(grade, now)]?.[at];
        const words = now && wordsOf(now).replace(COMING, ACTIVE);
        this.part(Label, `txt_cur_attr${at + 1}`).runs = Html.toEle(words ?? missing('未解锁'));
        this.part(Label, `txt_next_attr${at + 1}`).runs = Html.toEle(next ? wordsOf(next) : missing('已满级'));
    }
}

/** How far the next grade of a suit is: not every suit has all of them. */
function stepAfter(grade: number, suit: Row<'lingbaosuit'> | undefined): number {
    if (!suit) return 1;
    return suit.type === 1 && grade <= 2 ? 1 : 2;
}

const missing = (word: string): string => Html.str(INDENT + Lang.get(word), getCol(TextStyle.bad));

function wordsOf({ describe }: Row<'lingbaosuit'>): string {
    const parts = describe.split('&');
    return parts[gd.player.career - 1] ?? parts[0] ?? '';
}
