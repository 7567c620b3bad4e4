/*
 * Lists the bosses of the dice king's category on a timed page and adds a link to the dice king's
 * window. The base page does the listing; this class sets the category and the cell, and fills two
 * more texts for the chosen boss.
 */
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { hasWindow } from '#ui/hasWindow';
import { BossTimedPage } from '../lists/BossTimedPage';
import { type BossRow, Category } from '../model/bossRows';
import { LingBaoShaiWangMapPanelRender } from './LingBaoShaiWangMapPanelRender';

/** The tab that the link opens. */
const DICE = 2;

/** Bosses on the maps of the dice king. */
export class LingBaoShaiWangMapPanel extends skinned(BossTimedPage, 'LingBaoShaiWangMapPanelSkin') {
    protected override readonly type1 = Category.diceKing;
    protected override readonly cell = LingBaoShaiWangMapPanelRender;

    override myCreated(): void {
        super.myCreated();
        this.txt_tips1.runs = Html.toEle(Html.str(Lang.get('立即前往'), undefined, true));
        // Without that window in the game the link stays hidden, so its listener cannot be reached
        // by a tap.
        this.txt_tips1.visible = hasWindow(UIType.DiceKingPop);
        this.addAutoEventListener(() => uim.show(UIType.DiceKingPop, new UIData(undefined, DICE)), this.txt_tips1);
    }

    protected override describe(row: BossRow, monster: Row<'monster'>): void {
        super.describe(row, monster);
        // Set both ways on each call, because the same label serves one boss after another.
        this.txt_tips.includeInLayout = row.txt !== '';
        this.txt_tips0.runs = Html.toEle(row.txt2);
    }
}
