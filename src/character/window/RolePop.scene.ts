/*
 * Declares gallery scenes that open the character window on each of its tabs, with one more for a
 * character that wears nothing. Each scene first fills gd.player and feeds equipment and skills in
 * through receive, then shows the window, so the data is there when a page draws. Scenes wrapped
 * in whole also change the shared cm tables while they are open.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { blank } from '#net/messages/codecs';
import { Long } from '#net/messages/Long';
import { type WornEquip, wornEquip } from '#net/messages/records/WornEquip';
import { RolePopRadio } from '../model/RolePopRadio';

/** The best pieces of the sample world for a warrior: position -> item. */
const SET = {
    1: 101130,
    5: 102131,
    401: 103130,
    2: 104030,
    9: 104020,
    3: 105030,
    10: 105030,
    6: 107030,
    7: 106030,
    8: 108030,
};
/** They hide what the sample world has no content for. */
const STATE_CONDITIONS = 43417;
const ATTRIBUTES = {
    1: 12_800,
    2: 640,
    4: 1360,
    5: 24_500,
    6: 310,
    7: 880,
    10: 2750,
    11: 12,
    20: 210,
    21: 640,
};

function become(worn: Readonly<Record<number, number>>): void {
    Object.assign(gd.player, { roleName: '赵子龙', career: 1, sex: 1, level: 42, power: 186_520, levelParam: 1000 });
    // A copy, so that what changes the player's attributes leaves the constant intact for the next
    // scene.
    gd.player.attribute = { ...ATTRIBUTES };
    // The lid is the position plus 100, which tells equal items apart: 105030 lies at 3 and 10 and
    // gets the lids 103 and 110.
    const equipList = Object.entries(worn).map(([position, itemId]) => ({
        ...(blank(wornEquip) as WornEquip),
        index: Number(position),
        itemId,
        lid: Long.from(Number(position) + 100),
    }));
    receive(13001, { equipList, fightPower: 0 });
}

const on =
    (tab: number, worn: Readonly<Record<number, number>> = SET): SceneState =>
    () => {
        become(worn);
        // Levels run 3, 2, 1, 0, so the last skill shows how an unlearned one looks.
        const skills = [11031, 11041, 11061, 11081].map((skillId, at) => ({
            skillId,
            level: 3 - at,
            breakthrough: 0,
            skillState: true,
            skilledPoint: 0,
            skillSpecIds: [],
        }));
        receive(9002, { skillInfo: skills, fightValue: 0 });
        uim.show(UIType.RolePop, new UIData(undefined, tab));
    };

/** As in a world that has content for all pages. */
const whole =
    (open: SceneState): SceneState =>
    place => {
        const { [STATE_CONDITIONS]: conditions } = cm.global;
        const { [UIType.RolePop]: tabs } = cm.open_level;
        // Registered before the deletions, so the entries return even if opening throws; an entry
        // that was absent stays absent.
        place.onDispose(() => {
            if (conditions) cm.global[STATE_CONDITIONS] = conditions;
            if (tabs) cm.open_level[UIType.RolePop] = tabs;
        });
        delete cm.global[STATE_CONDITIONS];
        delete cm.open_level[UIType.RolePop];
        return open(place);
    };

export default windowScene('RolePop', {
    equipment: on(RolePopRadio.zb),
    'nothing worn': on(RolePopRadio.zb, {}),
    attributes: on(RolePopRadio.role),
    state: whole(on(RolePopRadio.zt)),
    'special equipment': whole(on(RolePopRadio.tj)),
    skills: on(RolePopRadio.jn),
});
