/** What a person wears below the head. Colours are "#rrggbb", lengths about pixels. */
export interface Outfit {
    cloth: string;
    /** What its shade tends to: white cloth wants a blue one. */
    clothShadow?: string;
    /** Hems, collars and seams. */
    trim?: string;
    /** What shows between the collars. */
    lining?: string;
    /** Golden dots woven into the cloth. */
    brocade?: boolean;
    skirt?: Skirt;
    /** Width of hanging sleeves; without it they are tight. */
    sleeves?: number;
    sleeveColour?: string;
    /** Metal or leather on the lower arms. */
    bracers?: string;
    armour?: Armour;
    belt?: string;
    /** A jade clasp on the belt in place of a golden one. */
    jadeClasp?: boolean;
    /** Two ends of a sash hang down in front. */
    sash?: string;
    collar?: string;
    cape?: string;
    /** Fur around the shoulders. */
    pelt?: string;
    trousers?: string;
    boots?: string;
}

interface Skirt {
    length: number;
    /** How much wider the hem is. */
    flare?: number;
    colour?: string;
    /** A second stripe over the hem. */
    stripe?: string;
}

export interface Armour {
    plate: string;
    gloss?: number;
    shadow?: string;
    /** Two round plates on the breast. */
    mirrors?: 'gold' | 'steel';
    /** Length of the scaled flaps over the skirt, size of the shoulder plates. */
    flaps?: number;
    shoulders?: number;
    spikes?: boolean;
    /** Only shoulder plates, over cloth. */
    shouldersOnly?: boolean;
}
