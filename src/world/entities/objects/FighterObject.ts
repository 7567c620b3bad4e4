import type { Dict } from '#core/Dict';
import { Long } from '#net/messages/Long';
import type { ARpgBuffVO } from '../../buffs/ARpgBuffVO';
import { GameObject } from './GameObject';

/** Whoever is drawn as a figure: looks, ranks, and what a fight changes. Ids of items and titles are 0 when there is none. */
export class FighterObject extends GameObject {
    dir = 0;
    /** Hit points as the server knows them, and as the bar shows them until the blow has landed. */
    truehp = 0;
    delayhp = 0;
    maxHp = 0;
    trueInner = 0;
    delayInner = 0;
    maxInner = 0;
    trueHushen = 0;
    shield = Long.Zero;
    maxShield = Long.Zero;
    isDead = false;
    canSearchCorpse = false;
    killer = '';
    /** The side in a battle of two. */
    league = 0;
    assistState = 0;
    punishmentNum = 0;
    /** By the server's id of each buff. */
    arpgBuffList: Dict<ARpgBuffVO> = {};

    sex = 0;
    career = 0;
    nameColor = 0;
    unionName = '';
    unionId: Long | null = null;
    asuramId: Long | null = null;
    junXName = '';
    junXColor = 0;
    fengHName = '';
    fengHColor = 0;
    initShowBlood = false;

    weaponItemId = 0;
    clothItemId = 0;
    hatItemid = 0;
    fuweaponItemId = 0;
    legendWeaponId = 0;
    legendClothId = 0;
    /** Clothes that are worn over all others. */
    zqClothId = 0;
    fashionWeaponId = 0;
    fashionClothId = 0;
    fashionDouliId = 0;
    fashionWingId = 0;
    fashionHuiJiId = 0;
    wingCfgId = 0;

    weaponModel = 0;
    weaponEffectModel = 0;
    fuweaponModel = 0;
    clothModel = 0;
    hatModel = 0;
    wingModel = 0;
    /** The mount; 0: on foot. */
    zuoqiModel = 0;
    /** The rider on the mount. */
    zuoqiPlayerModel = 0;
    /** What it is changed into for a while. */
    bianshenModel = 0;

    titleId = 0;
    titleId1 = 0;
    titleId2 = 0;
    /** Soul ring, footprints, aura, look of the aura, cutting effect. */
    fazhenId = 0;
    zujiId = 0;
    douqiCfgId = 0;
    dqfashionId = 0;
    qieGeId = 0;
    zhenyingId = 0;
    weiWangLevel = 0;
    jingJieCfgId = 0;
    gzLevel = 0;
    shenBingVipLevel = 0;

    /** Forgets whoever it was about. */
    clear(): void {
        Object.assign(this, BLANK, { arpgBuffList: {} });
    }
}

const BLANK: Readonly<FighterObject> = new FighterObject();

/** Stands for the record of an entity that has none, or has none any more. */
export const NOBODY = new FighterObject();
