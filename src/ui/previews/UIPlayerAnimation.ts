import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import type { Group } from '#kit/Group';
import { AnimationPlayer } from '#world/avatar/AnimationPlayer';
import { Action, LOOP } from '#world/avatar/actions';
import { DirectionType } from '#world/map/DirectionType';
import { UIAnimation } from './UIAnimation';

/** Somebody's looks, as far as a figure shows them. */
interface FigureData {
    sex: number;
    /** Worn items by position. */
    equipInfo: Readonly<Record<string | number, { itemId: number } | null | undefined>>;
    fashionId: number;
    weaponId: number;
    douliId: number;
}

/** A row of the looks that players wear. */
type Look = Pick<Row<'title'>, 'id' | 'type' | 'model' | 'effectmodel'>;

const WEAPON_LOOK = 0;
/** Layers of a figure. */
const [BODY, WEAPON, SHIELD, ORNAMENT, HEAD, WING, FURTHER] = [1, 2, 3, 4, 5, 6, 10];
/** What `getEquipId` is asked for. */
const PART = { body: 0, weapon: 1, head: 3, shield: 4, ornament: 5 };

/** A character in a window, dressed from items or from models. */
export class UIPlayerAnimation extends UIAnimation<AnimationPlayer> {
    /** Layers of the figure, with their models. */
    private worn = '';

    constructor(private readonly _container: Group) {
        super();
    }

    /** Shows somebody with all that they wear. */
    init({ sex, equipInfo, fashionId, weaponId, douliId }: FigureData, scale = 1): void {
        const worn = (position: number): number => equipInfo[position]?.itemId ?? 0;
        const head = worn(401) || worn(4);
        this.init2(sex, worn(1), worn(5), worn(402), head, worn(406), worn(319), fashionId, weaponId, douliId, scale);
    }

    /** Shows a figure of this sex with these items; the last three ids are looks that cover them. */
    init2(
        sex: number,
        weapon: number,
        clothes: number,
        shield: number,
        helmet: number,
        ornament = 0,
        further = 0,
        fashionId = 0,
        weaponId = 0,
        douliId = 0,
        scale = 1,
    ): void {
        const { getEquipId } = Logic;
        const hasHead = Logic.showHead(fashionId);
        const helmetOrHat = (): number =>
            douliId > 0 ? getEquipId(sex, 0, PART.body, douliId) : getEquipId(sex, helmet, PART.head, 0, 0, clothes);
        this.dress(
            [
                [BODY, getEquipId(sex, clothes, PART.body, fashionId)],
                [WING, Logic.getEquipEffectId(sex, clothes, fashionId)],
                [ORNAMENT, hasHead ? getEquipId(sex, ornament, PART.ornament) : 0],
                [HEAD, hasHead && Logic.showHead2(clothes) ? helmetOrHat() : 0],
                [WEAPON, Logic.showWeapon(fashionId) ? getEquipId(sex, weapon, PART.weapon, weaponId) : 0],
                [SHIELD, Logic.showDun(fashionId) ? getEquipId(sex, shield, PART.shield) : 0],
                [FURTHER, getEquipId(sex, further, PART.ornament)],
            ],
            Action.preview,
        );
        if (this.animal) this.animal.scale = scale;
    }

    /** Shows models as they are; those that are 0 are left out. Clothes alone would hang on a bald head: see `showLook`. */
    init3(_sex: number, weapon: number, body: number, effect = 0, scale = 0.7, action: number = Action.preview): void {
        this.dress(
            [
                [BODY, body],
                [WING, effect],
                [WEAPON, weapon],
            ],
            action,
        );
        this.show(scale);
    }

    /** Shows a weapon by itself, or somebody in clothes with the wings that belong to them, and hair unless they hide it. */
    showLook(sex: number, { id, type, model, effectmodel }: Look, scale = 1): void {
        const worn = Logic.getModleBySex(sex, model);
        if (type === WEAPON_LOOK) return this.init3(sex, worn, 0, 0, scale, Action.alone);
        this.dress(
            [
                [BODY, worn],
                [WING, Logic.getModleBySex(sex, effectmodel)],
                [HEAD, Logic.showHead(id) ? Logic.getEquipId(sex, 0, PART.head) : 0],
            ],
            Action.preview,
        );
        this.show(scale);
    }

    setAction(action: number, direction: number = DirectionType.NONE): void {
        this.animal?.setAction(action, direction);
    }

    private show(scale: number): void {
        this.animal?.view.scale.set(scale);
        if (this.animal) this.animal.view.eventMode = 'none';
    }

    /** Whoever looks as before goes on moving: a new figure would be missing for a moment. */
    private dress(layers: readonly (readonly [layer: number, model: number])[], action: number): void {
        const worn = String(layers);
        if (this.animal && worn === this.worn) return this.setAction(action);
        this.worn = worn;
        const player = AnimationPlayer.create();
        player.shadowDisabled = true;
        player.playMaxCount = LOOP;
        for (const [layer, model] of layers) if (model > 0) player.addType(layer, model);
        this.play(player, this._container);
        player.setAction(action, DirectionType.NONE);
    }
}
