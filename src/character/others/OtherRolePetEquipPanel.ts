/*
 * Fills six places with the equipment of the viewed player's pet. Each place is joined by position
 * to a worn piece and to its strengthening row, and the piece's key and value pairs supply skill
 * and quality.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { ScrollingLabel } from '#kit/ScrollingLabel';
import { skinned } from '#kit/skins/skinned';
import { PetPage } from './PetPage';

/**
 * Place 0 is position 190, place 5 is position 195.
 */
const FIRST = 190;
/** What `data` of a piece tells, by key. */
const [SKILL, QUALITY] = [1, 2];
/** Lets the tip speak of the other player's pet. */
const OTHERS_PET = 43;

/** The equipment of another player's pet. */
export class OtherRolePetEquipPanel extends skinned(PetPage, 'RolePetEquipPanelSkin') {
    protected readonly places = 6;

    protected override showPlace(place: number): void {
        const { otherPlayer } = gd.player;
        const position = FIRST + place;
        const piece = otherPlayer?.ChongWuEquips.find(entry => entry?.pos === position)?.equipItem;
        // Gives the values under a key in their order, with 0 for a missing value and an empty
        // list without a piece.
        const told = (key: number) =>
            piece?.data.filter(entry => entry?.key === key).map(entry => entry?.value ?? 0) ?? [];
        const skill = cm.petSkill[told(SKILL)[0] ?? 0];
        const label = this.part(ScrollingLabel, `txt_skill${place}`);
        label.label.runs = Html.toEle(skill?.name);
        label.visible = skill !== undefined;
        // Comes after the skill label is set, so an empty place also hides the label of the piece
        // shown before.
        if (!piece) return this.showThing(place, undefined);
        const strengthened = otherPlayer?.ChongWuUpSeccussEquips.find(entry => entry?.pos === position)?.cfgId;
        // Without a strengthening entry the first row counts: place 2 gives (2 + 1) * 10000 + 1 =
        // 30001.
        const strength = cm.petEquipStreng[position]?.[strengthened ?? firstRow(place)];
        const cell = GridFactory.createItemGridVo(piece.configId, piece.uniqueId, 1);
        Object.assign(cell, { from: OTHERS_PET, petEquipPos: position, petEquipQhCfg: strength ?? null });
        // Where a key is repeated, the last quality counts, but the first skill.
        Object.assign(cell, { petEquipPer: told(QUALITY).at(-1), petEquipSkillId: skill?.id });
        this.showThing(place, cell, strength?.name);
    }
}

/** The row of a place that was never strengthened: 10001, 20001 … */
const firstRow = (place: number): number => (place + 1) * 10_000 + 1;
