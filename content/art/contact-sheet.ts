/*
 * Composes finished sheets into one tall PNG with rows of players, townsfolk, monsters and
 * effects. `drawContactSheet` builds lists of shots, and the class sets each row below the last,
 * stacking a figure's layers in the client's order. Pictures and frame tables are read from below
 * `out`, so they must be drawn beforehand; a missing picture leaves a gap instead of an error. The
 * rows share one canvas and a running `top`, so each must be awaited before the next, and `save`
 * comes last.
 */
import { existsSync, readFileSync } from 'node:fs';
import { mkdir, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { createCanvas, type Image, loadImage, type SKRSContext2D } from '@napi-rs/canvas';
import { SkinSorts, type SortTable } from '#world/avatar/SkinSorts';
import { CATALOG, isSoft } from './data/catalog';
import { CLOTHES, HEADGEAR, WEAPONS, type Wearable, WINGS } from './data/wardrobe';
import { ACTIONS, type ActionName } from './figures/actions';
import type { Sheet } from './sheet';

const WIDTH = 1560;
const GLOWING = 6;
/**
 * For each action, the table that lists a direction's layers from back to front. `die` borrows the
 * order of `stand`, and `alone` that of `preview`.
 */
const SORTED: Readonly<Record<ActionName, SortTable>> = {
    stand: SkinSorts.dir_type_sort,
    move: SkinSorts.run_dir_type_sort,
    attack: SkinSorts.attack_dir_type_sort,
    cast: SkinSorts.attack2_dir_type_sort,
    die: SkinSorts.dir_type_sort,
    preview: SkinSorts.dir_type_sort2,
    alone: SkinSorts.dir_type_sort2,
};

/** A figure's models by the client's layers: 0 or 1 body, 2 weapon, 5 head, 6 wings, 7 effect. */
type Figure = Readonly<Record<number, number | undefined>>;
/**
 * One figure at one moment. Directions 5 to 7 are mirror images of 3 to 1, and a frame beyond the
 * sheet's last wraps around.
 */
interface Shot {
    figure: Figure;
    action: ActionName;
    frame: number;
    direction: number;
}

/** Puts finished sheets together as the client does, so that the eye can judge them. */
class ContactSheet {
    /**
     * The height is a limit: rows below 5800 pixels would be lost, while `save` cuts off what
     * stays unused.
     */
    private readonly canvas = createCanvas(WIDTH, 5800);
    private readonly g: SKRSContext2D = this.canvas.getContext('2d');
    /**
     * Keyed by path without ending, so that a sheet shared by several shots is decoded once.
     */
    private readonly pictures = new Map<string, Image>();
    /**
     * The lower edge of the last row, in pixels.
     */
    private top = 0;

    constructor(private readonly out: string) {
        this.ground('#87a35f');
    }

    /** The colour of all further rows. */
    ground(colour: string): void {
        this.g.fillStyle = colour;
        // Reaches past the canvas's lower edge, where it is clipped. Rows above `top` keep their
        // ground, so a new colour must be set before the rows that need it.
        this.g.fillRect(0, this.top, WIDTH, this.canvas.height);
    }

    /**
     * Moves `top` down first, so the feet stand 22 pixels above the row's lower edge. Twelve shots
     * get 1560 / 12 = 130 pixels each, with centres at 65, 195 and so on. An empty list draws
     * nothing but still takes its height.
     */
    async row(shots: readonly Shot[], height: number): Promise<void> {
        this.top += height;
        const width = WIDTH / shots.length;
        for (const [i, shot] of shots.entries()) await this.put(shot, width * (i + 0.5), this.top - 22);
    }

    async save(file: string): Promise<void> {
        // A second canvas, because resizing the first would clear it.
        const cut = createCanvas(WIDTH, this.top);
        cut.getContext('2d').drawImage(this.canvas, 0, 0);
        await mkdir(path.dirname(file), { recursive: true });
        await writeFile(file, await cut.encode('png'));
    }

    private async put({ figure, action, frame, direction }: Shot, x: number, y: number): Promise<void> {
        // Layers 0 and 7 come before the table's list, so monsters and effects are drawn even if
        // the table has no row for the direction.
        const layers = [0, 7, ...(SORTED[action][direction] ?? [])];
        if (!figure[7] && action !== 'die') this.shadow(x, y, figure[0] ? 26 : 21);
        for (const layer of layers) {
            const model = figure[layer];
            // Awaited one by one, since a later layer must cover the earlier ones.
            if (model) await this.layer(model, layer, { figure, action, frame, direction }, x, y);
        }
    }

    private async layer(model: number, layer: number, shot: Shot, x: number, y: number): Promise<void> {
        const entry = CATALOG.find(one => one.id === model);
        // Pictures exist for sides 0 to 4 at most. Direction 6 takes side 8 - 6 = 2, and the turn
        // of -1 flips it.
        const [side, turn] = shot.direction > 4 ? [8 - shot.direction, -1] : [shot.direction, 1];
        const drawn = entry?.directions === 1 ? 0 : side;
        const file = path.join(this.out, 'assets/anim', `${model}/${model}_${ACTIONS[shot.action].id}_${drawn}`);
        const image = file + (entry && isSoft(entry) ? '.webp' : '.png');
        if (!existsSync(image)) return;
        const picture = this.pictures.get(file) ?? (await loadImage(image));
        this.pictures.set(file, picture);
        const frames = (JSON.parse(readFileSync(`${file}.json`, 'utf8')) as Sheet).frames;
        // In a sheet of four frames, frame 5 shows 5 % 4 = 1. A sheet without frames gives
        // undefined, and the layer is left out.
        const frame = frames[shot.frame % frames.length];
        if (!frame) return;
        const { g } = this;
        const solid = entry && 'effect' in entry.drawing && entry.drawing.effect.solid;
        g.save();
        g.translate(x, y);
        // Scaled after the move, so that a mirrored figure flips about its own foot point and not
        // about the canvas's left edge.
        g.scale(turn, 1);
        // Adds the light to the colours below; `restore` brings back normal painting for the next
        // layer.
        if (layer === GLOWING || (layer === 7 && !solid)) g.globalCompositeOperation = 'lighter';
        // The point (sx, sy) of the cut-out frame lands on (x, y), which keeps layers of different
        // sizes aligned.
        g.drawImage(picture, frame.x, frame.y, frame.w, frame.h, -frame.sx, -frame.sy, frame.w, frame.h);
        g.restore();
    }

    /**
     * A round gradient of radius 1, stretched to an ellipse half as high as it is wide: radius 26
     * gives 52 by 26 pixels.
     */
    private shadow(x: number, y: number, radius: number): void {
        const { g } = this;
        g.save();
        g.translate(x, y);
        g.scale(radius, radius / 2);
        const shade = g.createRadialGradient(0, 0, 0, 0, 0, 1);
        shade.addColorStop(0, 'rgba(20,14,30,.55)');
        shade.addColorStop(0.6, 'rgba(20,14,30,.35)');
        shade.addColorStop(1, 'rgba(20,14,30,0)');
        g.fillStyle = shade;
        g.fillRect(-1, -1, 2, 2);
        g.restore();
    }
}

const wearables = (entries: Record<string, Wearable<unknown>>): Wearable<unknown>[] => Object.values(entries);

/** Players of all careers, each in its best and its first things. */
function players(): Figure[] {
    return wearables(CLOTHES).flatMap((clothes, i) => {
        const of = (things: Record<string, Wearable<unknown>>): Wearable<unknown>[] =>
            wearables(things).filter(({ career }) => career === clothes.career);
        // Stands for the rank of the clothes as long as each career lists three in a row. Tier 0
        // goes bareheaded, tier 1 wears the first headgear, and tier 2 the second headgear and the
        // first wings.
        const tier = i % 3;
        // Ids come in pairs, the man's first, so adding 0 or 1 picks the right model.
        return [0, 1].map(sex => {
            const head = tier === 0 ? undefined : of(HEADGEAR)[tier - 1];
            const wings = tier === 2 ? of(WINGS)[0] : undefined;
            return {
                1: clothes.id + sex,
                2: (of(WEAPONS)[tier]?.id ?? 0) + sex,
                5: head ? head.id + sex : 9103 + sex,
                6: wings && wings.id + sex,
            };
        });
    });
}

/**
 * Standing from all five drawn sides, then moments of the other actions; directions 6 and 5 also
 * put the mirroring to the test.
 */
const PLAYER_SHOTS: readonly (readonly [ActionName, frame: number, direction: number])[] = [
    ['stand', 0, 4],
    ['stand', 0, 3],
    ['stand', 0, 2],
    ['stand', 0, 1],
    ['stand', 0, 0],
    ['move', 1, 3],
    ['move', 5, 6],
    ['attack', 2, 3],
    ['attack', 4, 3],
    ['attack', 4, 4],
    ['cast', 3, 5],
    ['die', 5, 4],
];

export async function drawContactSheet(out: string, file: string): Promise<void> {
    const sheet = new ContactSheet(out);
    const all = players();
    // The second body is the woman's and takes her hair, 9104.
    const bare = [9003, 9004, 9009].map((body, i): Figure => ({ 1: body, 5: i === 1 ? 9104 : 9103 }));
    await sheet.row(
        [...bare, ...all.slice(0, 9)].map(figure => ({ figure, action: 'stand', frame: 0, direction: 4 })),
        150,
    );
    for (const figure of all) {
        await sheet.row(
            PLAYER_SHOTS.map(([action, frame, direction]) => ({ figure, action, frame, direction })),
            134,
        );
    }
    // The index is twice the clothes' place plus the sex: 5 is the woman in the third clothes.
    const large = all.filter((_, i) => [0, 5, 7, 11, 13, 17].includes(i));
    await sheet.row(
        large.map(figure => ({ figure, action: 'preview', frame: 0, direction: 4 })),
        350,
    );
    const of = (kind: string): number[] => CATALOG.filter(entry => entry.kind === kind).map(({ id }) => id);
    const npcs = of('npc').map(
        (id, i): Shot => ({ figure: { 0: id }, action: 'stand', frame: 0, direction: i % 3 === 1 ? 3 : 4 }),
    );
    await sheet.row(npcs, 140);
    const MONSTER_SHOTS = [
        ['stand', 0, 4],
        ['stand', 0, 3],
        ['move', 2, 2],
        ['attack', 3, 5],
        ['die', 5, 4],
    ] as const;
    const monsters = of('monster').flatMap(id =>
        MONSTER_SHOTS.map(([action, frame, direction]): Shot => ({ figure: { 0: id }, action, frame, direction })),
    );
    // Ten shots make two monsters a row. The taller rows begin at i = 100, with the twenty-first
    // monster.
    for (let i = 0; i < monsters.length; i += 10) await sheet.row(monsters.slice(i, i + 10), i > 90 ? 190 : 160);
    const effects = of('effect').flatMap(id =>
        [1, 3, 5].map((frame, i): Shot => ({ figure: { 7: id }, action: 'stand', frame, direction: i + 2 })),
    );
    // Added light shows better on a darker ground.
    sheet.ground('#4a5c40');
    for (let i = 0; i < effects.length; i += 12) await sheet.row(effects.slice(i, i + 12), 170);
    await sheet.save(file);
}
