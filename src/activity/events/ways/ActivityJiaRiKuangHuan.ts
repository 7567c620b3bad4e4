import { skinned } from '#kit/skins/skinned';
import { EventWaysPage, isOpen } from './EventWaysPage';
import type { Way } from './WayCell';

/** A group whose window has a title of its own for this page. */
const [LOGINS, TITLE] = [3, 'place_word_banner_2'];

const ABOUT = 2777;

/** A carnival on three maps, the first of them for everybody. */
export class ActivityJiaRiKuangHuan extends skinned(EventWaysPage, 'ActivityJiaRiKuangHuanSkin') {
    protected override get intro(): number {
        return ABOUT;
    }

    override refr(): void {
        super.refr();
        if (this.actMsg.group !== LOGINS) return;
        this.img_title.source = TITLE;
        this.head_face.named = false;
    }

    protected override ways(): Way[] {
        return this.teleports.map((row, at) => ({
            row,
            isOpen: at === 0 || isOpen(row),
            go: () => this.leaveFor(row),
        }));
    }
}
