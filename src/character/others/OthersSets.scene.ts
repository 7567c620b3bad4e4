/*
 * Gallery states of the windows with another player's sets. One made-up answer 6007 dresses the
 * player in pieces of all sets, and the states differ in the window opened, its tab and whether
 * there is a pet. The same worn positions are spread over several lists of the answer, because the
 * windows read different ones.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { blankAnswer } from '#net/messages/catalogue';
import { blank } from '#net/messages/codecs';
import { type ViewedEquip, viewedEquip } from '#net/messages/groups/ChatModel';
import { Long } from '#net/messages/Long';
import { type ChongWuEquipItem, chongWuEquipItem } from '#net/messages/records/ChongWuEquipItem';
import { type WornEquip, wornEquip } from '#net/messages/records/WornEquip';
import { SETS, setPiece } from '../../../content/tables/items/sets';
import { whiteTiger } from '../../../content/tables/pets';
import { OtherRolePop_sjRadio } from './OtherRolePop_sjRadio';

const FROM_MENU = 1;

/** Somebody who wears so many pieces of each set; `hasPet`: and has a companion. */
const on =
    (uiType: number, { most = 4, hasPet = true, tab = 0 } = {}): SceneState =>
    () => {
        // This is the viewer's own level, which decides what is open to them; the 37 below belongs
        // to the viewed player.
        gd.player.level = 42;
        gd.chat.from = FROM_MENU;
        // Takes the first `most` positions of each set, four by default, so a longer set is shown
        // partly worn; a shorter one is taken whole.
        const worn = Object.values(SETS).flatMap(({ positions }) => positions.slice(0, most));
        // Both ends count: `among(11, 20)` keeps positions 11 and 20 but not 21. A range without
        // worn positions gives an empty list.
        const among = (first: number, last: number): number[] => worn.filter(at => at >= first && at <= last);
        // The equipment list holds all worn positions, while the lists after it repeat those of
        // their own range under the key their reader looks for, `index` or `subtype`. Without a
        // pet the last spread adds nothing, and the pet fields stay as the blank answer has them.
        receive(6007, {
            ...blankAnswer(6007),
            career: 2,
            sex: 2,
            level: 37,
            unionName: '桃园义盟',
            equipItemBeanList: worn.map(position => ({
                ...(blank(viewedEquip) as ViewedEquip),
                subtype: position,
                uniqueId: Long.from(position),
                itemId: setPiece(position),
            })),
            artifactList: among(159, 170).map(index => ({
                ...(blank(wornEquip) as WornEquip),
                index,
                itemId: setPiece(index),
            })),
            killGodList: among(11, 20).map(index => ({
                index,
                itemId: setPiece(index),
                fromBean: null,
                longHunMix: [],
            })),
            JiuZiZhenYanEquips: among(920, 928).map(subtype => ({
                subtype,
                uniqueId: Long.from(subtype),
                itemId: setPiece(subtype),
            })),
            JiuZiZhenYanTeShu: { tianMing: 2, kuangBao: 1, shouHu: 0 },
            ...(hasPet && {
                ChongWuCfgId: whiteTiger.id,
                ChongWuShouJue: whiteTiger.arts.map(art => ({ ...art, uniqueId: Long.Zero, count: 1 })),
                ChongWuEquips: whiteTiger.equipment.map(({ position, itemId, skill }) => ({
                    pos: position,
                    equipItem: {
                        ...(blank(chongWuEquipItem) as ChongWuEquipItem),
                        configId: itemId,
                        data: [{ key: 1, value: skill }],
                    },
                })),
            }),
        });
        // The character window is hidden before the wanted one is shown, so it does not stay open
        // beside a set window. In 'further sets' both are the same window, which is then opened
        // afresh on its tab 3; the order of these two calls therefore matters.
        uim.hide(UIType.OtherRolePop);
        uim.show(uiType, new UIData(undefined, tab));
    };

/**
 * 'zodiac' and 'zodiac alone' show the same content through two window types. The pet states share
 * one window and differ in the tab or in the pet data.
 */
export default windowScene('OthersSets', {
    martial: on(UIType.OtherRoleShenBingPop),
    civil: on(UIType.OtherRolePop_sq),
    glory: on(UIType.OtherRoleKingShenQiPop),
    dragon: on(UIType.OtherRoleLongZhuangPop),
    zodiac: on(UIType.OtherRoleXiaZhuangPop),
    'zodiac alone': on(UIType.OtherRolePop_sx),
    mantra: on(UIType.OtherRolePop_jzzy),
    treasures: on(UIType.OtherRolePop_lb),
    'further sets': on(UIType.OtherRolePop, { tab: 3 }),
    'arts of a pet': on(UIType.OtherRolePop_sj),
    'equipment of a pet': on(UIType.OtherRolePop_sj, { tab: OtherRolePop_sjRadio.equip }),
    'no pet': on(UIType.OtherRolePop_sj, { hasPet: false }),
});
