/*
 * Draws the pet of the player being looked at, with a row of slots and labels beneath it for a
 * subclass to fill. The slots are made once in `myCreated`; each `refr` then reads the pet from
 * `gd.player.otherPlayer` and calls `showPlace` for every place. A subclass answers `showPlace` by
 * passing a cell, name and colour to `showThing`, which writes them into the slot and label of
 * that place.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import type { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import { ScrollingLabel } from '#kit/ScrollingLabel';
import { needs } from '#kit/skins/skinned';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { UIBase } from '#ui/UIBase';

const SLOT = 60;
const SCALE = 2;

/** Another player's pet, and things of it in rows. */
export abstract class PetPage extends needs<{ grp_model: Group; txt_none: Label }>()(UIBase) {
    /** How many places there are. */
    protected abstract readonly places: number;
    /**
     * Indexed by place, so the order of creation in `myCreated` is what lets `showThing` find the
     * right slot.
     */
    private readonly slots: BagEquipRender[] = [];
    private readonly model = new UISceneEffectAnimation();

    override myCreated(): void {
        super.myCreated();
        this.grp_model.scaleX = this.grp_model.scaleY = SCALE;
        for (let place = 0; place < this.places; place++) {
            const { x, y, width, height } = this.part(Image, `iconBg${place}`);
            // Centres the 60-pixel slot on its background: a background 80 wide at x 100 puts it
            // at 100 + (80 - 60) / 2 = 110.
            const slot = Object.assign(new BagEquipRender(), { x: x + (width - SLOT) / 2, y: y + (height - SLOT) / 2 });
            this.slots.push(this.addChild(slot));
        }
    }

    override refr(): void {
        super.refr();
        // With no player or no pet the key falls back to 0; a missing row or an empty model shows
        // `txt_none` and disposes the last model.
        const model = cm.chongWu[gd.player.otherPlayer?.ChongWuCfgId ?? 0]?.model;
        this.txt_none.visible = !model;
        if (model) this.model.init1(this.grp_model, model);
        else this.model.dispose();
        for (let place = 0; place < this.places; place++) this.showPlace(place);
    }

    protected abstract showPlace(place: number): void;

    /** Shows a thing and its name, or nothing. */
    protected showThing(place: number, cell: GridData | undefined, name = '', colour = 0xffffff): void {
        const [slot, label] = [this.slots[place], this.part(ScrollingLabel, `labelName${place}`)];
        // Slots are reused between players, so an undefined cell must clear the data as well as
        // hide the slot.
        if (slot) Object.assign(slot, { data: cell ?? null, visible: cell !== undefined });
        Object.assign(label, { text: name, visible: cell !== undefined });
        label.label.color = colour;
    }
}
