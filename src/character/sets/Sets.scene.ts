/*
 * Opens each set window for the gallery with a chosen number of pieces worn. Every state first
 * fills the player, then feeds in messages for equipment and mantra as if the server had sent
 * them, and shows the window last, so that it opens on complete data.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { blank } from '#net/messages/codecs';
import { Long } from '#net/messages/Long';
import { type WornEquip, wornEquip } from '#net/messages/records/WornEquip';
import { SETS, setPiece } from '../../../content/tables/items/sets';

/** So many pieces of each set are worn; `null`: all. */
const on =
    (uiType: number, most: number | null = 4): SceneState =>
    () => {
        Object.assign(gd.player, { roleName: '赵子龙', career: 1, sex: 1, level: 42 });
        // With 4, the first four positions of each set are filled; null takes the whole set, while
        // 0 is kept by `??` and gives none.
        const positions = Object.values(SETS).flatMap(set => set.positions.slice(0, most ?? set.positions.length));
        const equipList = positions.map(position => ({
            ...(blank(wornEquip) as WornEquip),
            index: position,
            itemId: setPiece(position),
            lid: Long.from(position),
            chaoticPowerLevel: 3,
        }));
        receive(13001, { equipList, fightPower: 0 });
        // Unless all is worn, the truths get 1, 0 and 2, so one window shows all three captions;
        // with null each is 2 and in effect.
        receive(277002, { tianMing: most === null ? 2 : 1, kuangBao: most === null ? 2 : 0, shouHu: 2 });
        uim.show(uiType);
    };

export default windowScene('Sets', {
    martial: on(UIType.RoleShenBingPop),
    civil: on(UIType.RoleShenQiPop),
    'nothing worn': on(UIType.RoleShenQiPop, 0),
    glory: on(UIType.RoleKingShenQiPop, null),
    dragon: on(UIType.RoleLongZhuangPop),
    zodiac: on(UIType.RoleXiaZhuangPop, 6),
    'zodiac alone': on(UIType.ZodiacAlert, 6),
    mantra: on(UIType.RoleJiuzizhenyanPop, 5),
    'whole mantra': on(UIType.RoleJiuzizhenyanPop, null),
});
