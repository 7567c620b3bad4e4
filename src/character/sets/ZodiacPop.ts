import { skinned } from '#kit/skins/skinned';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { type SetList, SetPop } from './SetPop';

const EFFECT = 95193;
/** Clockwise from the upper left: above, at both sides, below. */
const [ABOVE, SIDES, BELOW] = [
    [180, 181, 182, 183],
    [203, 184, 202, 185],
    [189, 188, 187, 186],
];

/** The zodiac outfit: twelve pieces around its sign. */
export abstract class ZodiacPop extends skinned(SetPop, 'RoleXiaZhuangPopSkin') {
    override myCreated(): void {
        super.myCreated();
        new UISceneEffectAnimation().init(this.grp_eff, EFFECT);
    }

    protected override lists(): readonly SetList[] {
        return [
            [this.list_equip3, ABOVE],
            [this.list_equip, SIDES],
            [this.list_equip2, BELOW],
        ];
    }
}
