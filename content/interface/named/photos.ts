/*
 * Paints the large pictures that lie behind pages and results, and lists them by file path. `page`
 * puts a scene under a darkening veil, `opening` wraps a page and writes two centred lines over
 * it, and `head` shows a narrow band cut from a taller landscape. The paths under `heads/` are
 * made from the keys of `HEADS`, so a new hour there adds a picture by itself. Several draw
 * functions leave the context moved or scaled when they return, so whoever calls them must restore
 * it, as `opening` does around its lines.
 */
import { gold } from '../materials';
import { apart, circlePath, type Draw, fill, linear, radial } from '../paint';
import { scene } from '../scenes/scenes';
import { fromKit, many, type Pictures, type Recipe, roundButton, upTo, word } from './recipes';

/** A painted scene behind a page; its lower part stays dark enough for words and slots. */
const page = (hour: Parameters<typeof scene>[0], place: Parameters<typeof scene>[1], w = 640, h = 480): Recipe => ({
    w,
    h,
    // Takes its size from the call to `page` and not from arguments, so the scene, the veil and
    // the recipe's own `w` and `h` agree.
    draw(g) {
        // The string is joined from hour, place and width: 'sunsetgate640' for the default size,
        // 'sunsetgate860' for the wide one. Height is not part of it, so two pages that differ
        // only in height pass the same string.
        scene(hour, place, `${hour}${place}${w}`)(g, w, h);
        // The veil starts at 30% of the height, 144 of 480, and darkens to 0.55 at the bottom
        // edge. Above its start a canvas gradient keeps its first colour, which is clear, so
        // filling the whole page leaves the top as it was.
        g.fillStyle = linear(g, 0, h * 0.3, 0, h, 'rgba(16, 6, 10, 0)', 'rgba(16, 6, 10, 0.55)');
        g.fillRect(0, 0, w, h);
    },
});

/** Tells of something that opens soon: its name, and what awaits the player there. */
const opening = (
    hour: Parameters<typeof scene>[0],
    place: Parameters<typeof scene>[1],
    name: string,
    what: string,
): Recipe => {
    // Kept apart because the returned recipe copies its size but replaces its `draw`, which must
    // still call this one first to get the background.
    const back = page(hour, place, 716, 436);
    const lines = [word(name, 84), word(what, 24)];
    return {
        ...back,
        draw(g, w, h) {
            back.draw(g, w, h);
            for (const [at, line] of lines.entries())
                apart(g, () => {
                    // The first line has index 0 and goes to 0.4 of the height, the second to
                    // 0.72: about 174 and 314 of 436. These are the tops of the lines, not their
                    // middles. Sideways, the spare width is halved.
                    g.translate((w - line.w) / 2, h * (at ? 0.72 : 0.4));
                    line.draw(g, line.w, line.h);
                });
        },
    };
};

/** Hour -> the landscape at the head of a page, and how far down in it the head lies. */
const HEADS = {
    dawn: ['peaks', 0.4],
    sunset: ['gate', 0.45],
    war: ['camp', 0.42],
    night: ['tower', 0.36],
    jade: ['river', 0.42],
    violet: ['tower', 0.4],
} as const;
/**
 * Shared by the numbered heads and the activity pictures that use `head`. The shares in `HEADS`
 * are judged against the landscape that follows from this width, so a change here moves what the
 * band shows.
 */
const [HEAD_W, HEAD_H] = [900, 130];

/** The head of a page: a band of landscape, dark where the name stands and bright behind the figure. */
const head = (hour: keyof typeof HEADS): Recipe => ({
    w: HEAD_W,
    h: HEAD_H,
    draw(g, w, h) {
        const [place, down] = HEADS[hour];
        // The landscape is painted at its full height of 504 for a width of 900, though the band
        // is only 130 high, so that its proportions are not squashed.
        const whole = w * 0.56;
        apart(g, () => {
            // Moves the landscape up until the wanted part lies in the band. For dawn that is 504
            // * 0.4 = 201.6, so the rows from about 202 to 332 show. A share above roughly 0.74
            // would run out of landscape and leave the foot of the band bare.
            g.translate(0, -whole * down);
            scene(hour, place, `head ${hour}`)(g, w, whole);
        });
        // The dark side for the name fades out at 62% of the width, 558 of 900. Beyond that point
        // the gradient keeps its last, clear colour.
        g.fillStyle = linear(
            g,
            0,
            0,
            w * 0.62,
            0,
            'rgba(30, 8, 12, 0.86)',
            'rgba(40, 10, 14, 0.6)',
            'rgba(40, 10, 14, 0)',
        );
        g.fillRect(0, 0, w, h);
        apart(g, () => {
            // Adds light to what is there instead of covering it. It is set inside `apart` so that
            // the gold frame below is painted in the normal way.
            g.globalCompositeOperation = 'lighter';
            // The glow is centred at x = 770 and reaches 230 to either side, so it begins at 540
            // and barely touches the dark part that ends at 558.
            g.fillStyle = radial(g, w - 130, h * 0.6, 230, [
                'rgba(255, 190, 90, 0.5)',
                'rgba(255, 150, 60, 0.2)',
                'rgba(255, 120, 40, 0)',
            ]);
            g.fillRect(0, 0, w, h);
        });
        g.strokeStyle = gold(g, 0, 0, w, h);
        g.lineWidth = 3;
        // A line is painted half to each side of its path. With a width of 3 and an inset of 1.5
        // it covers exactly the outer 3 units, and nothing of it is cut off.
        g.strokeRect(1.5, 1.5, w - 3, h - 3);
        g.strokeStyle = 'rgba(255, 226, 150, 0.35)';
        g.lineWidth = 1;
        // The half unit puts this thin line squarely on one row of pixels, from 7 to 8, which
        // keeps it sharp at natural size.
        g.strokeRect(7.5, 7.5, w - 15, h - 15);
    },
});

/** Rays of victory, or the grey of a defeat, behind a result. */
const result =
    (won: boolean): Draw =>
    (g, w, h) => {
        // Both must be written as six hex digits, because two more are joined on below as opacity:
        // `cc` is 0.8, `66` is 0.4 and `00` is clear. A short or named colour would make an
        // invalid string, which a canvas gradient refuses with an error.
        const [light, dark] = won ? ['#ffd070', '#8a1a1c'] : ['#a8b0bc', '#2a2c34'];
        g.fillStyle = radial(g, w / 2, h / 2, w * 0.5, [`${light}cc`, `${dark}cc`, `${dark}00`]);
        g.fillRect(0, 0, w, h);
        // Has to follow the backdrop, which is filled from the corner. From here on the origin is
        // the middle of the picture, about which the rays turn.
        g.translate(w / 2, h / 2);
        for (let i = 0; i < 24; i++) {
            // The turns add up: 24 steps of 15 degrees make one full circle. A ray is about 7
            // degrees wide, so the gaps between rays are slightly wider than the rays. Changing
            // the count means changing the angle with it.
            g.rotate(Math.PI / 12);
            g.beginPath();
            g.moveTo(0, 0);
            g.lineTo(w * 0.48, -w * 0.03);
            g.lineTo(w * 0.48, w * 0.03);
            // The gradient runs along the ray in the turned coordinates, so it fades from the
            // middle outwards whichever way the ray points.
            fill(g, linear(g, 0, 0, w * 0.48, 0, `${light}66`, `${light}00`));
        }
    };

/** The soft shadow below a large monster. */
const shadow: Recipe = {
    w: 222,
    h: 132,
    draw(g, w, h) {
        g.translate(w / 2, h / 2);
        // Squashes a circle of radius 111 to the height of the picture, 132 / 222 or about 0.59.
        // It comes before both the path and the gradient, so the fading flattens along with the
        // outline.
        g.scale(1, h / w);
        circlePath(g, 0, 0, w / 2);
        fill(g, radial(g, 0, 0, w / 2, ['rgba(0, 0, 0, 0.62)', 'rgba(0, 0, 0, 0.42)', 'rgba(0, 0, 0, 0)']));
    },
};

/** Pictures in files of their own below `resource/assets/jpg/`; `.jpg` ones fill their whole frame. */
export const photos: Pictures = {
    'totalbg/monster_shadow.png': shadow,
    'totalbg/bg_so_1.jpg': page('sunset', 'gate'),
    'totalbg/sgp_gqlc_bg_0.jpg': page('war', 'camp'),
    'totalbg/sgp_bfsr_bg_1.png': page('jade', 'river'),
    'totalbg/start_bg_1.png': page('dawn', 'gate'),
    'totalbg/start_bg_2.png': page('sunset', 'tower'),
    ...Object.fromEntries(
        (Object.keys(HEADS) as (keyof typeof HEADS)[]).map(hour => [`heads/${hour}.jpg`, head(hour)]),
    ),
    'pop_bg/bg_operation_1.png': fromKit('panel_small', 330, 190),
    'KingEquip/k1.jpg': page('violet', 'tower', 900, 560),
    'activity/act_sports_bg_1.jpg': head('sunset'),
    'activity/bg_additional_1.jpg': head('jade'),
    'activity/bg_attack_1.jpg': head('war'),
    'activity/bg_challenge_02.jpg': head('war'),
    'activity/bg_djcb_1.jpg': page('violet', 'camp'),
    'activity/bg_hk_1.png': head('sunset'),
    'activity/bg_xsth_0.jpg': head('dawn'),
    'activity/smsd_bg_1.jpg': page('night', 'tower'),
    'activity/zmboss_bg_1.png': page('war', 'tower'),
    'activity/open_forge.png': opening('sunset', 'camp', '装备合成', '两件旧装备，可打造一件新的'),
    'activity/open_hunt.png': opening('jade', 'river', '寻宝', '奇珍异宝，皆在方寸之间'),
    'activity/open_shared.png': opening('war', 'gate', '跨服征战', '与各服英雄一较高下'),
    'activity/open_march.png': opening('violet', 'peaks', '征战', '攻城略地，论功行赏'),
    'boss/bg_chaos_1.jpg': page('violet', 'peaks', 760, 520),
    'gameui/bg_fuwenjn_02.jpg': page('night', 'peaks', 480, 600),
    ...many(
        'handbook/bg_tulu_',
        upTo(6).map(i => `${i}.jpg`),
        (_, i) =>
            page(
                (['dawn', 'sunset', 'war', 'night', 'jade', 'violet'] as const)[i] ?? 'dawn',
                i % 2 ? 'camp' : 'gate',
                560,
                420,
            ),
    ),
    'kuafu/bg_hslj_map_1.jpg': page('dawn', 'peaks', 860, 520),
    'kuafu/bg_zhan_chang_1.jpg': page('war', 'camp', 860, 520),
    'kuafu/gcbz_bg_1.jpg': page('sunset', 'gate', 860, 520),
    'longzhuang/bg_merge_1.jpg': page('jade', 'tower', 568, 340),
    'longzhuang/bg_merge_01.jpg': page('violet', 'river', 568, 340),
    'longzhuang/icon_attribute_1.png': roundButton('dragon-head', ['#7a4ab0', '#24103c'], 56),
    'longzhuang/icon_attribute_2.png': roundButton('rabbit-head', ['#3f9a84', '#164a42'], 56),
    'oper/bg_contact_1_3.jpg': page('dawn', 'camp', 600, 420),
    'oper/bg_contact_2_2.jpg': page('dawn', 'tower', 600, 420),
    'xiuluozhanchang/bg_victory_1.png': { w: 720, h: 360, draw: result(true) },
    'xiuluozhanchang/shibaidi.png': { w: 720, h: 360, draw: result(false) },
};

/** Pictures of the operator's pages, in files below `resource/assets/picture/`. */
export const operatorPhotos: Pictures = {
    /** Above the lady who serves. */
    vip_service: {
        w: 310,
        h: 452,
        draw(g, w) {
            const text = word('专属客服', 56);
            // Centres the words in the width of 310 and sets them 14 below the top. The rest of
            // the 452 is left empty.
            g.translate((w - text.w) / 2, 14);
            text.draw(g, text.w, text.h);
        },
    },
};
