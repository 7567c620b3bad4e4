import { checkCondition } from '#core/conditions/checkCondition';
import { deliverToFindNpc } from '#core/gating/deliver';
import { skinned } from '#kit/skins/skinned';
import { EventWaysPage, isOpen } from './EventWaysPage';
import type { Way } from './WayCell';

/** An activity that lists only what the player may know of, before a picture of its own. */
const FESTIVAL = 200456;
const PICTURES = ['resource/assets/jpg/totalbg/sgp_bfsr_bg_1.png', 'sgp_bfsr_word_1'] as const;

const ABOUT = 2813;

/** Where special rings are found. */
export class ActivityTeJieMiJing extends skinned(EventWaysPage, 'ActivityTeJieMiJingSkin') {
    protected override get intro(): number {
        return this.actMsg.id === FESTIVAL ? 0 : ABOUT;
    }

    override refr(): void {
        super.refr();
        if (this.actMsg.id !== FESTIVAL) return;
        [this.img_bg.source, this.img_title.source] = PICTURES;
        this.head_face.named = false;
    }

    protected override ways(): Way[] {
        return this.teleports
            .filter(({ showCondition }) => this.actMsg.id !== FESTIVAL || checkCondition(showCondition))
            .map(row => ({ row, isOpen: isOpen(row), go: () => deliverToFindNpc(row.id, true) }));
    }
}
