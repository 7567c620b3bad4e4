/*
 * Gallery scenes that open `BloodMainView` on a sample boss or player, some with fighter fields
 * overridden to show extremes.
 */
import type { Entity } from '#core/contracts/types';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import { windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { ARpgBuffVO } from '#world/buffs/ARpgBuffVO';
import { fill, target } from '../main/Hud.scene';

/**
 * Keyed by the id as text, the way `BloodView` looks buffs up. A count of 3 gives ids 1 to 3, all
 * of the same kind.
 */
const buffs = (count: number) =>
    Object.fromEntries(
        Array.from({ length: count }, (_, at) => {
            const id = Long.createLongFromNumber(at + 1);
            return [id.toString(), Object.assign(new ARpgBuffVO(), { buffId: 1, id })];
        }),
    );

const open =
    (entity: () => { fighterObject: object }, more = {}) =>
    (place: Group): void => {
        fill(place);
        const shown = entity();
        // Overrides go in before the window opens, as it reads the fighter while showing.
        Object.assign(shown.fighterObject, more);
        uim.show(UIType.BloodMainView, new UIData(shown as unknown as Entity));
    };

export default windowScene('BloodMainView', {
    boss: open(target.boss),
    'boss nearly dead, seven buffs': open(target.boss, { delayhp: 3, ownerName: '', arpgBuffList: buffs(7) }),
    player: open(target.player),
    'player with the longest name': open(target.player, { name: '燕人张翼德在此谁敢一战', arpgBuffList: {} }),
});
