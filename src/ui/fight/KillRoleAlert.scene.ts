/*
 * Registers four gallery states of the target lists, three of them on a map filled with made-up
 * players and monsters. Those go into the shared emIns, so surround also arranges for the old
 * values to return on disposal.
 */
import type { Entity } from '#core/contracts/types';
import { gd } from '#core/gd';
import { emIns, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Group } from '#kit/Group';
import { windowScene } from '#main/gallery';
import { KillRoleListAlert } from './KillRoleListAlert';

/** Somebody who stands on the map. */
const somebody = (name: string, hp: number, more: object = {}): Entity =>
    Object.assign(Object.create(null), {
        fighterObject: { uid: name, name, career: 1, truehp: hp, maxHp: 100, gridX: 0, gridY: 0, ...more },
    });

const surround = (place: Group): void => {
    // Copied before the assignment below, or disposal would write the made-up values back.
    const before = { ...emIns };
    place.onDispose(() => void Object.assign(emIns, before));
    const monster = (name: string, hp: number, level: number): Entity =>
        somebody(name, hp, { monsterid: 1, config: { level } });
    Object.assign(emIns, {
        firstPlayer: somebody('我', 100),
        getAllMonster: () => ({ 1: monster('猛虎', 40, 10), 2: monster('黄巾渠帅·波才', 90, 30) }),
        getAllPlayer: () => ({ 1: somebody('关云长', 100), 2: somebody('燕人张翼德在此谁敢一战', 65, { career: 2 }) }),
    });
};

export default windowScene('KillRoleAlert', {
    'nobody there': () => void uim.show(UIType.KillRoleAlert),
    players: place => {
        surround(place);
        uim.show(UIType.KillRoleAlert);
    },
    monsters: place => {
        surround(place);
        // Set before the window opens, because its refr reads this flag to pick the tab.
        gd.player.killMonsterSet = true;
        uim.show(UIType.KillRoleAlert);
    },
    'inside the tracker': place => {
        surround(place);
        const list = Object.assign(new KillRoleListAlert(), { x: 900, y: 200 });
        place.addChild(list).show();
        // Comes after show: until myCreated has made the TargetList, this call does nothing.
        list.showMonsterInfo();
    },
});
