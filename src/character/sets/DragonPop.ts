/*
 * Gives `SetPop` a skin and ten fixed positions for the dragon outfit, and starts a background
 * effect once at creation, so redrawing the slots leaves it untouched.
 */
import { skinned } from '#kit/skins/skinned';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { type SetList, SetPop } from './SetPop';

const EFFECT = 92457;
const POSITIONS = [11, 12, 13, 14, 15, 16, 17, 18, 19, 20];

/** The dragon outfit. */
export abstract class DragonPop extends skinned(SetPop, 'RoleLongZhuangPopSkin') {
    override myCreated(): void {
        super.myCreated();
        new UISceneEffectAnimation().init(this.grp_eff, EFFECT);
    }

    protected override lists(): readonly SetList[] {
        return [[this.list_equip, POSITIONS]];
    }
}
