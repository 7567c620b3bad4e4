/*
 * Fills the ring page with the player's own pieces. The base class decides when cells are read and
 * the character is dressed; this class supplies both from the player's equipment, adds the taps on
 * the slots and listens for changes.
 */
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { List } from '#kit/lists/List';
import type { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { pickUpWorn, WornTaps } from '#ui/slots/WornTaps';
import { wornCell } from '#ui/slots/wornCells';
import { dressLikeOwn, OWN_LOOK_NEWS } from './ownFigure';
import { RingPage } from './RingPage';

/**
 * News of the player's look counts too, because updateEquip dresses the character as well as
 * filling the slots.
 */
const NEWS: readonly number[] = [Notif.equipChanged, Notif.specialEquipPageStale, ...OWN_LOOK_NEWS];

/** The player's special rings and spirit pieces. */
export class RolePop_tj extends RingPage {
    protected readonly sets = { dragon: UIType.RoleLongZhuangPop, glory: UIType.RoleKingShenQiPop };
    private readonly taps = new WornTaps(this);

    override myCreated(): void {
        super.myCreated();
        for (const list of [this.equipItems, this.fulingItems] as List<GridData>[])
            this.hold(
                list.onItemTap((piece, { event }) =>
                    this.taps.tap(piece, event.x, event.y, () => pickUpWorn(this, piece)),
                ),
            );
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.fame);
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.updateEquip);
    }

    override closed(): void {
        super.closed();
        this.taps.clear();
    }

    protected override cellOf(position: number | null): GridData {
        return wornCell(position);
    }

    protected override dress(model: UIPlayerAnimation, spirits: Record<number, number>): void {
        // The keys are the covered positions, not those of the spirit pieces: a piece at 701
        // arrives as 1 -> its item, one at 702 as 5 -> its item, and none as an empty object.
        dressLikeOwn(model, spirits);
    }
}
