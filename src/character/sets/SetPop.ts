/*
 * Fills lists of slots with the pieces of a set and passes taps on them to an owner. A subclass
 * names its lists and positions through `lists`, and its `owner` decides what a slot shows and
 * what a tap does. Opening the window and changes of worn equipment both end in `updateEquip`,
 * which makes all cells anew.
 */
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Notif } from '#core/Notif';
import type { Button } from '#kit/Button';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import type { SetOwner } from './SetOwner';

/**
 * Pieces of one set may be reported by different notifications, so any of these redraws the slots.
 */
const WORN_CHANGED: readonly number[] = [
    Notif.equipChanged,
    Notif.zhuxianEquipChanged,
    Notif.godXuanEquipChanged,
    Notif.artifactEquipChanged,
    Notif.zodiacEquipChanged,
];

/** A list of slots, and the position that each stands for. */
export type SetList = readonly [list: List, positions: readonly number[]];

/** A window with one set of equipment beside the character. */
export abstract class SetPop extends needs<{ btn_close: Button }>()(PopUpBase) {
    protected abstract readonly owner: SetOwner;

    override myCreated(): void {
        super.myCreated();
        // Only the lists are used here; positions may not be settled yet, as `MartialPop` counts
        // its open ones in `refr`.
        for (const [list] of this.lists())
            this.hold(list.onItemTap((piece, { index, event }) => this.onEquipTab(piece as GridData, index, event)));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player);
        this.updateEquip();
    }

    override update(id: number): void {
        if (WORN_CHANGED.includes(id)) this.redraw(this.updateEquip);
    }

    override closed(): void {
        super.closed();
        // Lets the owner drop a tap that still waits for a second one.
        this.owner.closed();
    }

    updateEquip(): void {
        // Cells keep the order of `positions`, so the index of a tapped slot is also the index of
        // its position.
        for (const [list, positions] of this.lists()) list.items = positions.map(position => this.cellOf(position));
    }

    protected abstract lists(): readonly SetList[];

    /**
     * Subclasses override this to add to a cell, as `ArtifactPop` does with the default piece of
     * an empty position.
     */
    protected cellOf(position: number): GridData {
        return this.owner.cellOf(position);
    }

    protected onEquipTab(piece: GridData, _index: number, { x, y }: { x: number; y: number }): void {
        this.owner.tapped(piece, x, y);
    }
}
