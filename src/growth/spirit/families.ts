/** A family of pieces that are raised with one material, and how its page speaks of that. */
export interface Family {
    /** Positions on the body. */
    slots: readonly number[];
    /** For the red dots. */
    kind: number;
    name: string;
    title: string;
    preview: string;
    act: string;
    atTop: string;
    rules: number;
}

export const CHAOTIC: Family = {
    slots: [701, 702],
    kind: 1,
    name: '混沌灵源',
    title: 'sg_fl_word_fh_1',
    preview: '赋灵后预览',
    act: '赋灵',
    atTop: '当前赋灵已满级',
    rules: 2827,
};

export const GLORY: Family = {
    slots: [501, 502, 503, 504],
    kind: 2,
    name: '荣耀水晶',
    title: 'sg_fl_word_fh_2',
    preview: '强化后预览',
    act: '强化',
    atTop: '当前强化已满级',
    rules: 2856,
};
