/** What a row of the table `title` is. */
export const title_type = {
    weapon: 0,
    cloth: 1,
    title: 2,
    fazhen: 4,
    zuoqi: 5,
    pet: 6,
    douli: 7,
    zuji: 8,
    /** Famous generals and raised mounts: sub-categories of clothes and mounts. */
    mingjiang: 100,
    zuoqiUp: 102,
    douqi: 200,
    huan_hua: 201,
} as const;

/** Type -> where the player's own data names the row that is worn. */
export const WORN_FIELD = {
    [title_type.weapon]: 'weaponId',
    [title_type.cloth]: 'fashionId',
    [title_type.title]: 'titleId',
    [title_type.fazhen]: 'fazhenId',
    [title_type.pet]: 'petId',
    [title_type.douli]: 'douliId',
    [title_type.zuji]: 'zujiId',
    [title_type.douqi]: 'dqfashionId',
    [title_type.huan_hua]: 'qieGeId',
} as const;

export type WornField = (typeof WORN_FIELD)[keyof typeof WORN_FIELD];
