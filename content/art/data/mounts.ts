import type { ActionName } from '../figures/actions';
import type { Beast } from '../figures/beast';
import type { Person } from '../figures/person';
import { MONSTERS } from './monsters';
import { CLOTHES, FACES, HAIR } from './wardrobe';

export interface Mount {
    id: number;
    name: string;
    beast: Beast;
    /** The cloth under its saddle. */
    cloth: string;
    /** The colour of a horse's mane; other beasts have none. */
    mane?: string;
}

/** For a blow riders get off; whatever else they do looks like standing. */
export const RIDING: readonly ActionName[] = ['stand', 'move', 'preview'];

const HORSE: Beast = {
    size: 1.42,
    length: 18,
    height: 25,
    girth: 9.2,
    head: 6.4,
    carriage: 17,
    droop: 32,
    snout: 9,
    snoutWidth: 4.6,
    leg: 2.7,
    ears: 0.8,
    tail: { length: 11, width: 2.8, rise: -1.3, bushy: true },
    hooves: true,
    fur: '#a8482e',
    limbs: '#7c3222',
    belly: '#b4583a',
    muzzle: '#8a3c28',
    eyes: '#3a2420',
};

/** What players ride. */
export const MOUNTS = {
    horse: { id: 5501, name: '赤兔马', beast: HORSE, cloth: '#b8862c', mane: '#2c1a18' },
    tiger: { id: 5502, name: '白虎', beast: { ...MONSTERS.whiteTiger.beast, size: 1.7 }, cloth: '#8a2430' },
    unicorn: {
        id: 5503,
        name: '墨麒麟',
        beast: {
            ...HORSE,
            girth: 10.2,
            leg: 3.6,
            head: 7.4,
            snout: 6.5,
            ruff: 7,
            ruffColour: '#e0a838',
            fur: '#3c4a78',
            limbs: '#2e3a62',
            belly: '#7088b8',
            muzzle: '#50639a',
            eyes: '#ffd23a',
            tail: { length: 17, width: 3, rise: 0.4, bushy: true },
        },
        cloth: '#5a2a6a',
        mane: '#e0a838',
    },
} satisfies Record<string, Mount>;

/** Those who sit on them, a man and a woman: they fit the horse. */
export const RIDERS: readonly { id: number; person: Person }[] = [
    { id: 5591, person: { face: FACES.warrior.male, outfit: CLOTHES.warrior1.look, hair: HAIR.male } },
    { id: 5592, person: { face: FACES.warrior.female, outfit: CLOTHES.warrior1.look, hair: HAIR.female } },
];
