import { type Canvas, createCanvas, ImageData } from '@napi-rs/canvas';
import { CLOTHES, HEADGEAR, WEAPONS, type Wearable, WINGS } from '../art/data/wardrobe';
import { clothes } from '../art/figures/clothes';
import { type Headgear, headgear } from '../art/figures/headgear';
import type { Outfit } from '../art/figures/Outfit';
import { POSES, type Pose } from '../art/figures/pose';
import { MALE, type Part, Skeleton } from '../art/figures/Skeleton';
import { type Weapon, weapon } from '../art/figures/weapons';
import { type Wings, wings } from '../art/figures/wings';
import { bounds, draw, type View } from '../art/render/draw';
import { Frame } from '../art/render/Frame';
import { material } from '../art/render/Material';
import { Model } from '../art/render/Model';
import { placeThing, type Quality, qualityGround } from './icons';
import { shrink } from './relief';

const FULL = 128;
/** Hands and neck are left out of clothes by something that only hides. */
const HIDER = material('#ffffff');
const model = new Model();

interface Gear {
    quality: Quality;
    part: Part;
    view: View;
    pose?: Partial<Pose>;
    /** How much of the icon it fills. */
    fill: number;
    shines?: boolean;
}

/** The clothes alone: whatever is skin stays empty. */
const empty =
    (outfit: Outfit): Part =>
    (model, body) => {
        clothes(outfit, { female: false })(model, body);
        model.holdOut(() => {
            for (const { hand } of body.sides) model.ball(Frame.at(hand), [0, -1, 0], 4.6, HIDER);
            model.tube([body.chest.at(0, 31, 0), body.chest.at(0, 50, 0)], [4.6, 6], HIDER);
        });
    };

const TIERS: readonly Quality[] = ['green', 'blue', 'purple', 'orange'];
/** Later pieces of a row are better: the tens of their number tell which. */
const tierOf = (id: number): Quality => TIERS[(Math.floor(id / 10) % 10) - 1] ?? 'green';

function list<T>(
    things: Readonly<Record<string, Wearable<T>>>,
    make: (look: T) => Omit<Gear, 'quality'>,
): [number, Gear][] {
    return Object.values(things).map(({ id, look }) => [id, { ...make(look), quality: tierOf(id) }]);
}

/** What figures wear, by the number of the man's model. */
export const gearIcons: readonly (readonly [id: number, gear: Gear])[] = [
    ...list<Weapon>(WEAPONS, look => ({
        part: weapon(look),
        pose: { weapon: [-0.72, 0.7, 0.05] },
        view: { yaw: 20, pitch: 4 },
        fill: 0.92,
    })),
    ...list<Outfit>(CLOTHES, look => ({
        part: empty(look),
        pose: { rightHand: [9, -20, 3], leftHand: [9, -20, 3] },
        view: { pitch: 12, hiderLead: 300 },
        fill: 0.86,
    })),
    ...list<Headgear>(HEADGEAR, look => ({ part: headgear(look), view: { pitch: 12 }, fill: 0.76 })),
    ...list<Wings>(WINGS, look => ({ part: wings(look), view: { pitch: 0 }, fill: 0.96, shines: true })),
];

/** The very thing that a figure wears, drawn large. */
function gearPicture({ part, view, pose, fill }: Gear): Canvas {
    model.clear();
    part(model, new Skeleton({ ...POSES.stand(0), lean: 0, ...pose }, MALE, 4));
    const { left, right, top, bottom } = bounds(model, view);
    const scale = (FULL * fill) / Math.max(right - left, bottom - top);
    const { pixels, width, height } = draw(model, { ...view, scale, samples: 2 });
    const thing = createCanvas(width, height);
    thing.getContext('2d').putImageData(new ImageData(pixels, width, height), 0, 0);
    return thing;
}

/** It alone, as the cards of the wardrobe show it. */
export function gearLook(gear: Gear): Canvas {
    const look = createCanvas(FULL, FULL);
    placeThing(look.getContext('2d'), gearPicture(gear), gear.shines);
    return look;
}

/** It on the ground of its quality. */
export function gearIcon(gear: Gear, size = 64): Canvas {
    const icon = createCanvas(FULL, FULL);
    const g = icon.getContext('2d');
    qualityGround(g, FULL, gear.quality);
    placeThing(g, gearPicture(gear), gear.shines);
    return shrink(icon, size);
}
