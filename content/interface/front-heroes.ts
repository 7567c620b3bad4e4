import type { EffectLook } from '../art/data/effects';
import { CLOTHES, FACES, HAIR, WEAPONS } from '../art/data/wardrobe';
import { BLOWS } from '../art/effects/blows';
import type { Film } from '../art/effects/Film';
import { dice, Light } from '../art/effects/Light';
import { SPELLS } from '../art/effects/spells';
import { ACTIONS } from '../art/figures/actions';
import { buildOf, type Person, person } from '../art/figures/person';
import { POSES, type Pose } from '../art/figures/pose';
import { Skeleton } from '../art/figures/Skeleton';
import { draw, type Picture } from '../art/render/draw';
import { Model } from '../art/render/Model';
import { mix } from '../art/render/vector';
import { encodeSoft, pack, type Sheet } from '../art/sheet';
import type { Write } from './cache';

/** Someone to become: how they look, and the blow or spell that they show. */
export interface Hero {
    who: Person;
    skill: 'attack' | 'cast';
}

/** A film's frames, and the picture that holds them. */
interface Moving {
    sheet: Sheet;
    picture: Picture;
}

/** Pictures a second. */
const RATE = 12;
/** Pixels of a figure's unit: heroes are shown four times as large as on maps. */
const SCALE = 4.2;
/** Soft light is drawn smaller than the figure, and enlarged where it is shown. */
const LIGHT_PART = 0.3;
/** How many pictures a breath, a turn and the skill have. */
const [BREATH, TURN, SKILL] = [8, 12, 12];

const series = <T>(length: number, make: (at: number) => T): T[] => Array.from({ length }, (_, at) => make(at));

/** Which picture shows when: two breaths at half speed, a turn, a breath, the skill, a breath. */
const BREATHING = series(BREATH * 2, at => at >> 1);
const TURNING = series(TURN - 1, at => BREATH + at);
const STRIKING = series(SKILL, at => BREATH + TURN - 1 + at);
const ORDER = [...BREATHING, ...BREATHING, ...TURNING, ...BREATHING, ...STRIKING, ...BREATHING];
const SKILL_AT = ORDER.indexOf(BREATH + TURN - 1);

/** A sheet whose pictures are shown in this order, some of them several times. */
function film(pictures: readonly Picture[], order: readonly number[]): Moving {
    const { sheet, picture } = pack(pictures, RATE);
    return { sheet: { ...sheet, frames: order.flatMap(at => sheet.frames[at] ?? []) }, picture };
}

/** A pose on the way from one to the next. */
function between(a: Pose, b: Pose, part: number): Pose {
    const blend = (x: unknown, y: unknown): unknown => {
        if (typeof x === 'number' && typeof y === 'number') return mix(x, y, part);
        return Array.isArray(x) && Array.isArray(y) ? x.map((one, i) => blend(one, y[i])) : x;
    };
    return { ...a, ...Object.fromEntries(Object.entries(a).map(([key, x]) => [key, blend(x, b[key as keyof Pose])])) };
}

function skillPose(skill: Hero['skill'], phase: number): Pose {
    const { frames } = ACTIONS[skill];
    const at = Math.min(frames - 1, phase * frames);
    const pose = (index: number): Pose => POSES[skill](Math.min(frames - 1, index) / frames);
    return between(pose(Math.floor(at)), pose(Math.floor(at) + 1), at % 1);
}

const model = new Model();

/** The film of a hero who breathes, turns round and strikes. */
function heroFilm({ who, skill }: Hero): Moving {
    const picture = (pose: Pose, yaw: number): Picture => {
        model.clear();
        person(who)(model, new Skeleton(pose, buildOf(who.face), 4));
        return draw(model, { pitch: 13, scale: SCALE, samples: 2, yaw });
    };
    const pictures = [
        ...series(BREATH, at => picture(POSES.stand(at / BREATH), 0)),
        ...series(TURN - 1, at => picture(POSES.stand(0), ((at + 1) / TURN) * 360)),
        ...series(SKILL, at => picture(skillPose(skill, at / SKILL), 14)),
    ];
    return film(pictures, ORDER);
}

interface Glow {
    film: Film;
    look: EffectLook;
    /** How long it lasts, in pictures. */
    long: number;
    /** Where the caster looks. */
    direction?: number;
}

function glowPictures({ film, look, long, direction = 4 }: Glow): Picture[] {
    const size = (SCALE * LIGHT_PART) / 1.08;
    return series(long, frame => {
        const random = dice(look.kind.length * 77 + (film.restless ? frame * 13 : 0) + 5);
        const [width, height] = [Math.ceil(film.width * size), Math.ceil(film.height * size)];
        const light = new Light(width, height, film.x * size, film.y * size, random);
        light.g.scale(size, size);
        if (look.kind === 'slash') light.g.filter = 'blur(2.5px)'; // its slices would show when it is enlarged
        film.draw(light, { t: (frame + 0.5) / long, frame, look, direction });
        return light.develop();
    });
}

const NOTHING: Picture = { pixels: new Uint8ClampedArray(4), width: 1, height: 1, x: 0, y: 0 };

/** The light of a skill, as long as the hero's film: dark until the blow falls. */
function skillFilm(glow: Glow, after: number): Moving {
    const order = ORDER.map((_, at) => at - SKILL_AT - after + 1);
    return film(
        [NOTHING, ...glowPictures(glow)],
        order.map(at => (at > 0 && at <= glow.long ? at : 0)),
    );
}

const CAREERS = [
    {
        career: 'warrior',
        clothes: CLOTHES.warrior2,
        weapon: WEAPONS.glaive,
        skill: 'attack',
        glow: { film: BLOWS.slash, look: { kind: 'slash', colours: ['#fff8d8', '#ff9a30', '#d8341a'], size: 1.1 } },
        after: 5,
        long: 8,
        direction: 3,
    },
    {
        career: 'mage',
        clothes: CLOTHES.mage2,
        weapon: WEAPONS.fireStaff,
        skill: 'cast',
        glow: { film: SPELLS.lightning, look: { kind: 'lightning', colours: ['#ffffff', '#a89aff', '#5a3af0'] } },
        after: 4,
        long: 9,
        direction: 4,
    },
    {
        career: 'taoist',
        clothes: CLOTHES.taoist3,
        weapon: WEAPONS.jadeSword,
        skill: 'cast',
        glow: { film: SPELLS.heal, look: { kind: 'heal', colours: ['#f0ffd8', '#5af09a', '#18a858'] } },
        after: 3,
        long: 10,
        direction: 4,
    },
] as const;

/** The three careers as new players see them, by "career_sex". */
export const HEROES: readonly (readonly [key: string, hero: Hero])[] = CAREERS.flatMap(
    ({ career, clothes, weapon, skill }, number) =>
        (['male', 'female'] as const).map((sex, i): [string, Hero] => {
            const who = { face: FACES[career][sex], hair: HAIR[sex], outfit: clothes.look, weapon: weapon.look };
            return [`${number + 1}_${i + 1}`, { who, skill }];
        }),
);

/** A torch's flame without beginning or end. */
const TORCH: Film = {
    width: 90,
    height: 150,
    x: 45,
    y: 135,
    draw(light, { t, look: { colours } }) {
        const [hot, mid, low] = colours;
        light.glow(0, -34, 44, low, 0.35, 0.8, 1.2);
        for (let i = 0; i < 150; i++) {
            const [begun, side, size] = [light.random(), light.random() - 0.5, light.random()];
            const way = (t + begun) % 1;
            const x = side * 40 * (1 - way) ** 0.8 + Math.sin((way * 2 + side) * 5) * 5 * way;
            const colour = way < 0.2 ? hot : way < 0.55 ? mid : low;
            const strength = 0.2 * Math.min(1, way * 8) * (1 - way) ** 0.6;
            light.glow(x, -way * (70 + size * 50), (8 + size * 9) * (1 - way * 0.7), colour, strength, 0.85, 1.3);
        }
    },
};

/** Large pictures that everybody loads, and that move. */
const FILM_QUALITY = 68;

export async function writeFilm(write: Write, file: string, { sheet, picture }: Moving): Promise<void> {
    write(`${file}.webp`, await encodeSoft(picture, FILM_QUALITY));
    write(`${file}.json`, JSON.stringify({ ...sheet, image: `${file.slice(file.lastIndexOf('/') + 1)}.webp` }));
}

/** What the role screen and the server list show: each hero's film, the light of skills, the flash of a new look, flames. */
export const heroFilms: Readonly<Record<string, () => Moving>> = {
    ...Object.fromEntries(HEROES.map(([key, hero]) => [`carrer${key}`, () => heroFilm(hero)])),
    ...Object.fromEntries(
        CAREERS.map(({ glow, after, long, direction }, number) => [
            `skill${number + 1}`,
            () => skillFilm({ ...glow, long, direction }, after),
        ]),
    ),
    create_eff() {
        const look: EffectLook = { kind: 'hit', colours: ['#fff4c0', '#ffc850', '#ff9a18'] };
        return pack(glowPictures({ film: BLOWS.hit, look, long: 7 }), RATE);
    },
    fire() {
        const look: EffectLook = { kind: 'fire', colours: ['#ffd878', '#ff8a28', '#c82a14'] };
        return pack(glowPictures({ film: TORCH, look, long: 12 }), RATE);
    },
};
