/** Ground textures and noise repeat after this many pixels. */
export const TILE = 512;

/** Random numbers from 0 to 1; the same seed gives the same picture. */
export type Random = () => number;

export function randomFrom(seed: number): Random {
    let state = Math.imul(seed + 1, 2654435761) >>> 0 || 1;
    return () => {
        state ^= state << 13;
        state >>>= 0;
        state ^= state >>> 17;
        state = (state ^ (state << 5)) >>> 0;
        return state / 4294967296;
    };
}

export function pick<T>(random: Random, list: readonly [T, ...T[]]): T {
    return list[Math.floor(random() * list.length)] ?? list[0];
}

export const clamp = (value: number, low = 0, high = 1): number => Math.max(low, Math.min(high, value));
export const mix = (from: number, to: number, share: number): number => from + (to - from) * share;

/** 0 up to `from`, 1 from `to` on, a soft curve between. */
export function soften(from: number, to: number, value: number): number {
    const share = clamp((value - from) / (to - from));
    return share * share * (3 - 2 * share);
}

/** Seamless noise between 0 and 1: `cells` lumps across a tile, finer ones at half the strength `octaves` - 1 times. */
export function noise(cells: number, octaves: number, seed: number): Float32Array {
    const random = randomFrom(seed);
    const field = new Float32Array(TILE * TILE);
    let strength = 1;
    let sum = 0;
    for (let octave = 0; octave < octaves; octave++, cells *= 2, strength /= 2) {
        const lattice = Float32Array.from({ length: cells * cells }, random);
        const curve = Float32Array.from({ length: TILE }, (_, at) => soften(0, 1, ((at * cells) / TILE) % 1));
        sum += strength;
        for (let y = 0; y < TILE; y++) {
            const row = Math.floor((y * cells) / TILE);
            const top = row * cells;
            const bottom = ((row + 1) % cells) * cells;
            const down = curve[y] ?? 0;
            for (let x = 0; x < TILE; x++) {
                const left = Math.floor((x * cells) / TILE);
                const right = (left + 1) % cells;
                const across = curve[x] ?? 0;
                const upper = mix(lattice[top + left] ?? 0, lattice[top + right] ?? 0, across);
                const lower = mix(lattice[bottom + left] ?? 0, lattice[bottom + right] ?? 0, across);
                field[y * TILE + x] = (field[y * TILE + x] ?? 0) + strength * mix(upper, lower, down);
            }
        }
    }
    return field.map(value => value / sum);
}
