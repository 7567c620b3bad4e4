import type { Dict } from '#core/Dict';
import type { GridData } from '#core/grids/GridData';

/** Category of an item -> the mark on its icon. */
export const TYPE_MARKS: Dict<string> = {
    5: 'grid_shen',
    10: 'grid_suipian',
    11: 'grid_jie',
    12: 'grid_zhi',
    14: 'grid_zhuo',
    15: 'grid_shou',
    16: 'grid_wu',
    26: 'grid_long',
    27: 'grid_sheng',
    110: 'grid_wuhun',
    111: 'grid_lei',
};

/** Out of print, a discount, or a matter of luck. */
export function saleMark({ jueban, discount, gailv }: GridData): string {
    if (jueban) return 'ngrid_xy';
    if (discount) return `ngrid_zhe${discount}`;
    return gailv ? 'mc_icon0' : '';
}

/** So many times over, or with some probability. */
export const secondSaleMark = ({ times, probability }: GridData): string =>
    times ? `ngrid_times${times}` : probability ? 'ngrid_gailv' : '';
