import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';

type Point = readonly [x: number, y: number];

/** A window that opens beside another one: both places count from the middle of the stage. */
export interface Pair {
    own: Point;
    companion: number;
    beside: Point;
    data?: () => UIData;
}

/** Window -> the one that opens with it. */
export const COMPANIONS: Readonly<Record<number, Pair>> = {
    [UIType.StoragePop]: {
        own: [-552, -245],
        companion: UIType.BagPop,
        beside: [0, -260],
        data: () => new UIData(undefined, 0),
    },
    [UIType.RecyclePop]: { own: [0, -245], companion: UIType.BagPop, beside: [-580, -260] },
    [UIType.TradePop]: { own: [20, -365], companion: UIType.BagPop, beside: [-580, -310] },
    [UIType.XunBaoRecyclePop]: { own: [10, -232], companion: UIType.XunBaoPopWarehouse, beside: [-550, -232] },
};

/** Windows with single sets of equipment, by the character that wears them. They all stand in one place, beside it. */
const SETS = {
    [UIType.RolePop]: [
        UIType.RoleShenQiPop,
        UIType.RoleShenBingPop,
        UIType.RoleXiaZhuangPop,
        UIType.RoleJiuzizhenyanPop,
        UIType.RoleLongZhuangPop,
        UIType.RoleKingShenQiPop,
        UIType.ZodiacAlert,
    ],
    [UIType.OtherRolePop]: [
        UIType.OtherRolePop_sq,
        UIType.OtherRoleShenBingPop,
        UIType.OtherRoleXiaZhuangPop,
        UIType.OtherRolePop_jzzy,
        UIType.OtherRoleLongZhuangPop,
        UIType.OtherRoleKingShenQiPop,
        UIType.OtherRolePop_sx,
        UIType.OtherRolePop_lb,
        UIType.OtherRolePop_sj,
    ],
};

/** The windows that close when this one opens in their place. */
export const replacedBy = (uiType: number): readonly number[] =>
    Object.values<readonly number[]>(SETS).find(sets => sets.includes(uiType)) ?? [];

/** Windows that stand side by side while both are open, many because things are dragged between them. */
export const NEIGHBOURS: Readonly<Record<number, Pair>> = {
    ...Object.fromEntries(
        Object.entries(SETS).flatMap(([character, sets]) =>
            sets.map((set): [number, Pair] => [
                set,
                { own: [72, -280], companion: Number(character), beside: [-638, -300] },
            ]),
        ),
    ),
    [UIType.RolePop]: { own: [-638, -300], companion: UIType.BagPop, beside: [60, -272] },
    [UIType.BagPop]: { own: [60, -272], companion: UIType.RolePop, beside: [-638, -300] },
    [UIType.BagShenqiDialog]: { own: [-420, -165], companion: UIType.BagPop, beside: [60, -272] },
    [UIType.BagShenqiSet]: { own: [-420, -200], companion: UIType.BagPop, beside: [60, -272] },
};

/** The same character, opened from the rankings: sets stand beside it, too. */
export const TWINS: Readonly<Record<number, number>> = { [UIType.OtherRolePop]: UIType.OtherRolePopByRank };

/** Windows that take each other's place. */
export const RIVALS: Readonly<Record<number, number>> = {
    [UIType.RolePop]: UIType.OtherRolePop,
    [UIType.OtherRolePop]: UIType.RolePop,
};
