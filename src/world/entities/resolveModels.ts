import { Logic } from '#core/Logic';
import type { FighterObject } from './objects/FighterObject';

/** Parts of a figure that the models of items are asked for. */
const [BODY, WEAPON, HEAD, OFF_HAND] = [0, 1, 3, 4];

/** What somebody wears. */
export type Worn = Pick<
    FighterObject,
    | 'sex'
    | 'career'
    | 'weaponItemId'
    | 'clothItemId'
    | 'hatItemid'
    | 'fuweaponItemId'
    | 'legendWeaponId'
    | 'legendClothId'
    | 'zqClothId'
    | 'fashionWeaponId'
    | 'fashionClothId'
    | 'fashionDouliId'
>;

/** What is drawn of it; 0: nothing. */
export type Models = Pick<
    FighterObject,
    'weaponModel' | 'weaponEffectModel' | 'clothModel' | 'hatModel' | 'fuweaponModel' | 'wingModel'
>;

/**
 * The models of a character: legends over fashion over what is worn; a fashion or the clothes may hide weapon and head.
 *
 * `origin`: when it `enters` the view, clothes of the mount (`zqClothId`) also put the fashion aside; when something
 * `changes` they only take the place of the other clothes; whoever `dismounts` takes them off.
 */
export function resolveModels(worn: Worn, origin: 'enters' | 'changes' | 'dismounts'): Models {
    const { sex, career, clothItemId, legendWeaponId, legendClothId, fashionDouliId } = worn;
    const mountCloth = origin === 'dismounts' ? 0 : worn.zqClothId;
    const shownFashion = origin === 'enters' && mountCloth ? 0 : worn.fashionClothId;
    const weapon = legendWeaponId || worn.weaponItemId;
    const weaponFashion = legendWeaponId ? 0 : worn.fashionWeaponId;
    const cloth = mountCloth || legendClothId || clothItemId;
    const clothFashion = legendClothId ? 0 : shownFashion;
    const hasHead = Logic.showHead(shownFashion) && Logic.showHead2(clothItemId);
    const head = fashionDouliId
        ? Logic.getEquipId(sex, 0, BODY, fashionDouliId)
        : Logic.getEquipId(sex, worn.hatItemid, HEAD, 0, career, clothItemId);
    return {
        weaponModel: Logic.showWeapon(shownFashion) ? Logic.getEquipId(sex, weapon, WEAPON, weaponFashion) : 0,
        weaponEffectModel: Logic.getEquipEffectId(sex, weapon, weaponFashion),
        clothModel: Logic.getEquipId(sex, cloth, BODY, clothFashion),
        hatModel: hasHead ? head : 0,
        fuweaponModel: Logic.getEquipId(sex, worn.fuweaponItemId, OFF_HAND),
        wingModel: Logic.getEquipEffectId(sex, cloth, clothFashion),
    };
}
