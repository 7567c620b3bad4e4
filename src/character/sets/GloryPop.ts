/*
 * Gives `SetPop` a skin and eight fixed positions for the glory crystals, with an effect started
 * once at creation. The positions are exported for use outside the window.
 */
import { skinned } from '#kit/skins/skinned';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { type SetList, SetPop } from './SetPop';

const EFFECT = 95519;
export const CRYSTALS: readonly number[] = [501, 502, 503, 504, 505, 506, 507, 508];

/** Eight glory crystals. */
export abstract class GloryPop extends skinned(SetPop, 'RoleKingShenQiPopSkin') {
    override myCreated(): void {
        super.myCreated();
        new UISceneEffectAnimation().init(this.grp_eff, EFFECT);
    }

    protected override lists(): readonly SetList[] {
        return [[this.list_equip, CRYSTALS]];
    }
}
