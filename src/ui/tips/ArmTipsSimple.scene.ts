import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { EquipGridData } from '#core/grids/EquipGridData';
import { Logic } from '#core/Logic';
import { ITEM } from '#core/tables/item';
import { row } from '#core/tables/Row';
import type { Group } from '#kit/Group';
import { windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { TipKind, TipsManager } from './TipsManager';

/** Weapons of a warrior, and rings for everybody. */
const [SABRE, FLAME_SABRE] = [101110, 101130];
const [BRONZE_RING, SILVER_RING, GOLD_RING] = [104010, 104020, 104030];

const piece = (itemId: number, fields: Partial<EquipGridData> = {}): EquipGridData =>
    Object.assign(new EquipGridData(), { itemId, lid: Long.from(itemId), config: cm.item[itemId], ...fields });

function wear(...itemIds: number[]): void {
    for (const itemId of itemIds) {
        const slot = cm.item[itemId]?.[ITEM.slot] ?? 0;
        const index = gd.player.equipInfo[slot] ? slot + 7 : slot;
        gd.player.equipInfo[index] = piece(itemId, { index });
    }
}

const open = (record: EquipGridData, from: number, x = 420, y = 120): void =>
    TipsManager.Instance.showTips(TipKind.equipment, Logic.getEquipCopy(record, x, y), from);

/** As on a phone, unless `isTouch` says otherwise. */
const state =
    (show: () => void, level = 10, isTouch = true) =>
    (place: Group): void => {
        const before = Capability.mobileUI;
        place.onDispose(() => {
            Capability.mobileUI = before;
        });
        Capability.mobileUI = isTouch;
        Object.assign(gd.player, { level, career: 1, sex: 1, equipInfo: {} });
        show();
    };

/** Everything that can sit on a worn piece at once. */
function grown(): void {
    const { player, xinfa, qianming } = gd;
    const [stone, index] = [2002, 1];
    cm.buweiQianghua[1] = { 5: row('buweiQianghua', { attribute: '4#12|5#30|1#200' }) };
    player.strengthInfo = { 1: { index: 1, level: 5, blessing: 0 } };
    const hole = (lingShiId: number) => ({ index: 1, state: 1, lingShiId });
    xinfa.baoshiInfo[index] = { 1: hole(BRONZE_RING), 2: hole(SILVER_RING) };
    cm.qianming[3] = row('qianming', { id: 3, itemid: stone, attribute: '5#66|1#500' });
    qianming.qianMingInfoDic[index] = 3;
    cm.buff[77] = row('buff', { name: '天雷护体' });
    const found = (attributeType: number, value: number) => ({
        index: 0,
        attributeType,
        attributeValue: Long.from(value),
    });
    open(
        piece(FLAME_SABRE, {
            index,
            identifyBean: [found(10, 350), found(1, 800), found(77, 1)],
            jiPinBean: { power: 20, attributeType: [5], attributeValue: [Long.from(12)] },
            itemStarBean: { lid: Long.Zero, level: 17, lockStar: 0 },
            fromBean: { type: 1, params: ['黄巾大营', '程远志', '赵子龙', '1754000000'] },
            gemId: GOLD_RING,
        }),
        2,
    );
}

function suits(): void {
    const clothes = 102131;
    const pieces = [FLAME_SABRE, GOLD_RING, clothes].join('#');
    const suit = { name: '赤炎套装', subType: '1#2#5', desc2: pieces, param: 3, attribute: '4#30|5#60|1#800' };
    cm.equipsuit2[cm.item[FLAME_SABRE]?.[ITEM.rank] ?? 0] = [row('equipsuit2', suit)];
    wear(FLAME_SABRE, GOLD_RING);
    open(piece(FLAME_SABRE, { index: 1 }), 2);
}

export default windowScene('ArmTipsSimple', {
    'better than the worn one': state(() => {
        wear(SABRE);
        open(piece(FLAME_SABRE), 1);
    }),
    'with a mouse': state(
        () => {
            wear(SABRE);
            open(piece(FLAME_SABRE), 1);
        },
        10,
        false,
    ),
    'level too low': state(() => open(piece(FLAME_SABRE), 3, 1200, 700), 1),
    'everything at once': state(grown),
    'everything at once, with a mouse': state(grown, 10, false),
    'part of a suit': state(suits),
    'two rings worn': state(() => {
        wear(GOLD_RING, BRONZE_RING);
        open(piece(SILVER_RING), 1, 900, 300);
    }),
});
