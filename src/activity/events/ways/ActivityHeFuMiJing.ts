import { skinned } from '#kit/skins/skinned';
import { EventWaysPage, isOpen } from './EventWaysPage';
import type { Way } from './WayCell';

/** A secret realm in three parts: whoever may enter one may enter those before it. */
export class ActivityHeFuMiJing extends skinned(EventWaysPage, 'ActivityHeFuMiJingSkin') {
    protected override ways(): Way[] {
        const { teleports } = this;
        const last = teleports.map(isOpen).lastIndexOf(true);
        return teleports.slice(0, last + 1).map(row => ({ row, isOpen: true, go: () => this.leaveFor(row) }));
    }
}
