/*
 * Spreads one activity and those named in its group over four fixed cards, and passes them the
 * news. The cards have no subject bound here; their news and their closing come through this page.
 */
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityPage } from '../ActivityPage';
import { GOAL_NEWS } from '../goals/goalStatus';
import type { HeFuDaLiRender } from './HeFuDaLiRender';

const CARD_NEWS: readonly number[] = [...GOAL_NEWS, Notif.dailyRechargeChanged, Notif.activityEndTimeArrived];

/** Gifts for those whose servers were merged: each card is an activity of its own. */
export class HefuDaLi extends skinned(ActivityPage, 'HeFuDaLiSkin') {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        // The page's own activity comes first. A card without an id gets 0 and falls back to a
        // default row.
        const ids = [this.actMsg.id, ...readNumbers(this.actMsg.showGroup)];
        for (const [at, card] of this.cards.entries()) card.seetActId(ids[at] ?? 0);
        this.showTimeLeft(this.txt_time);
    }

    override update(id: number): void {
        if (CARD_NEWS.includes(id)) for (const card of this.cards) card.update(id);
    }

    override closed(): void {
        // Only cards that are in view are hidden, as `hide` is meant for a shown one.
        for (const card of this.cards) if (card.inView) card.hide();
    }

    private get cards(): HeFuDaLiRender[] {
        return [this.cell_19833, this.cell_19834, this.cell_19835, this.cell_19836];
    }
}
